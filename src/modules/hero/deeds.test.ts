import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import type { Hero } from '#server/modules/hero/Hero.ts';
import { allHeroes, changed } from '#server/modules/hero/heroes.ts';
import { tavern } from '#server/modules/hero/tavern.ts';
import type { Client } from '#tests/support/client.ts';
import { at, reload, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import type { DrawKind } from './recruit/RecruitConst.ts';

const { coin, jade } = Resources;
const { recruitToken, grandRecruitToken, deviceToken } = Items;
const draws = view(ViewConst.RecruitHeroView);
const later = 10 ** 10;
/** What such a draw has brought; the window offers another. */
const drawn = (kind: DrawKind) => async (client: Client) => {
  App.ViewManager.open(ViewConst.RecruitAwardView, kind, { lotterOb: [{ ob: { k: 30016, v: 1 } }] });
  await client.wait(6000);
};
/** The free draws of ten, of which he keeps one. */
const trial = (tries: number, found = 20008) =>
  at(tavern, { trial: { isOffered: true, isTaken: false, tries, shown: tries ? [{ k: found, v: 1 }] : [] } }, draws);

/** With fewer he sends fewer, or is led to more. */
const asMany = { isUnchecked: true };

/** The first whom he has not recruited. */
const stranger = 'heroList/4/cardList/0';

testDeeds('mid', [
  ['HeroMain.all', stranger, {}, 'HERO_COMPOUND_REQ', null, { has: { 31025: 59, 31028: 0 } }],
  ['HeroMain.all', stranger, { 31025: 60 }, 'HERO_COMPOUND_REQ', { hid: 20025 }, { ...asMany, has: { 31028: 0 } }],
  [at(tavern, { usedFree: 4 }, draws), 'nromRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 1 }],
  [at(tavern, { usedFree: 5 }, draws), 'nromRecruitOneBtn', { [recruitToken]: 1 }, 'STORE_LOTTER_REQ', { type: 1 }],
  [at(tavern, { normalAt: later }, draws), 'nromRecruitOneBtn', { [recruitToken]: 1 }, 'STORE_LOTTER_REQ', { type: 1 }],
  [draws, 'nromRecruitTenBtn', { [recruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 2 }],
  [at(tavern, { highAt: 0 }, draws), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 3 }],
  [
    at(tavern, { highAt: later }, draws),
    'highRecruitOneBtn',
    { [grandRecruitToken]: 1 },
    'STORE_LOTTER_REQ',
    { type: 3 },
  ],
  [draws, 'highRecruitTenBtn', { [grandRecruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 4 }],
  [at(tavern, { normalAt: later }, drawn(1)), 'operateBtn', { [recruitToken]: 1 }, 'STORE_LOTTER_REQ', { type: 1 }],
  [at(tavern, { highAt: later }, drawn(4)), 'operateBtn', { [grandRecruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 4 }],
  [drawn(14), 'operateBtn', {}, 'DEVICES_DRAW_REQ', { type: 2 }, { has: { [deviceToken]: 10 } }],
  [drawn(14), 'operateBtn', {}, 'DEVICES_DRAW_REQ', null, { has: { [deviceToken]: 9 } }],
  [trial(0), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 5 }],
  [trial(1), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 5 }, { asks: 10125 }],
  [trial(4, 20025), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 5 }, { asks: 10188 }],
  [trial(5), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', null],
  [trial(1), 'highRecruitTenBtn', {}, 'STORE_GET_AWARD_REQ', {}, { asks: 3756 }],
  [shown('RecruitHeroView.jade'), 'jadeRecruitOneBtn', { [jade]: 200 }, 'STORE_LOTTER_REQ', { type: 6 }],
]);

const grown = (page: string, stateOf: (lord: Lord) => Partial<Hero>) => async (client: Client) => {
  const { lord } = client.server;
  for (const hero of allHeroes(lord)) changed(lord, Object.assign(hero, stateOf(lord)));
  await reload(client);
  shown(page)();
};
/** His heroes are so many levels below him. */
const below = (levels: number) => grown('HeroLvUpView', ({ record }) => ({ level: record.lv - levels }));
const atLevel = (level: number) => grown('HeroDetail.advance', () => ({ level }));
const withSkill = (level: number) => grown('SkillDetailNewView', () => ({ skillLevels: new Map([[80052, level]]) }));
const promoting = (state: Partial<Hero>) =>
  grown('ExerciseDetailView.advance', () => ({ quality: 6, exes: [1061, 1062, 1063, 1064], ...state }));
const withStars = (star: number) => grown('HeroVeinAttrView', () => ({ star, meridiansNum: 0 }));

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['HeroDetail.bonds', 'bondList/0/actionBtn', {}, 'HERO_FETTER_REQ', { hid: 20001, fetterId: 1 }],
  [
    'HeroLvUpView',
    'useBtn',
    { 31401: 40 },
    'HERO_USE_ITEM_UPGRADE_REQ',
    { itemId: 31401, num: 40, hid: 20008 },
    asMany,
  ],
  [below(0), 'useBtn', {}, 'HERO_USE_ITEM_UPGRADE_REQ', null, { says: 'can’t pass his lord' }],
  [below(1), 'useBtn', { 31401: 40 }, 'HERO_USE_ITEM_UPGRADE_REQ', { itemId: 31401, num: 40, hid: 20008 }, asMany],
  ['RecruitBuyTokenView', 'okBtn', { [recruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 2 }, asMany],
  ['SkillDetailNewView', 'actionBtn', { 31503: 2 }, 'HERO_SKILL_EXERCISE_REQ', { type: 1, hid: 20005, skillId: 80052 }],
  [withSkill(10), 'actionBtn', {}, 'HERO_SKILL_EXERCISE_REQ', null, { has: { 31503: 99 }, says: 'any further' }],
  ['HeroLife', 'claimBtn', {}, 'HERO_GET_LIFEAWARD_REQ', { hid: 20005, star: 3 }],
  ['HeroDetail.exercise', 'mainBtn', { 3: 5050, 7: 5050 }, 'HERO_EXERCISE_REQ', { type: 2, hid: 20007 }, asMany],
  [atLevel(31), 'mainBtn', {}, 'HERO_ADVANCE_REQ', null, { leads: ViewConst.HeroLvUpView }],
  [atLevel(32), 'mainBtn', { 31501: 10 }, 'HERO_ADVANCE_REQ', { hid: 20005 }, asMany],
  ['HeroDetail.souls', 'mainBtn', { 31005: 3 }, 'HERO_STAR_ACTIVATE_REQ', { hid: 20005 }],
  ['HeroDetail.starBreak', 'mainBtn', { 31502: 2 }, 'HERO_STAR_BREAK_REQ', { hid: 20007 }],
  [
    'HeroLvUpView',
    'useBtn',
    { [coin]: 100 },
    'ITEM_BACKPACK_BUY_REQ',
    { items: '31401:100' },
    { has: { 31401: 0, 31402: 0, 31403: 0 } },
  ],
  [
    grown('ExerciseDetailView', () => ({ exes: [] })),
    'actionBtn',
    { 3: 5050 },
    'HERO_EXERCISE_REQ',
    { type: 1, hid: 20007, exeId: 2064 },
  ],
  [promoting({ level: 32 }), 'actionBtn', { 31501: 10 }, 'HERO_ADVANCE_REQ', { hid: 20005 }],
  [promoting({ level: 31 }), 'actionBtn', {}, 'HERO_ADVANCE_REQ', null, { has: { 31501: 10 }, says: '32' }],
  [promoting({ level: 32, exes: [] }), 'actionBtn', {}, 'HERO_ADVANCE_REQ', null, { has: { 31501: 10 } }],
  ['HeroNotRecruitedDetail', 'recruitBtn', { 31025: 60 }, 'HERO_COMPOUND_REQ', { hid: 20025 }],
  ['HeroVeinView', 'composeBtn sureBtn', { 3: 2000, 31611: 5 }, 'HERO_MERIDIANS_MATERIAL_REQ', { id: 31601, n: 1 }],
  [grown('HeroLife', () => ({ life: [3] })), 'claimBtn', {}, 'HERO_GET_LIFEAWARD_REQ', null],
  [withStars(1), 'openBtn', { 3: 50000, 31603: 2 }, 'HERO_MERIDIANS_REQ', { hid: 20005 }],
]);
