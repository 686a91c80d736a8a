/*
 * Drives real windows through a started client and checks that growth is lit and heard once per
 * deed, and only when the player's own order caused it. `start` opens a new client for each test
 * and puts recorders in place of the skeleton effect and the sound player. The tests then open a
 * window, tap and compare `lit` and `heard`.
 */
import { expect, test, vi } from 'vitest';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { HeroModel } from '#modules/hero/hero/HeroModel.ts';
import { modelOfResearch } from '#modules/home/research/modelOfResearch.ts';
import { changed, heroOf } from '#server/modules/hero/heroes.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';

const [guanYu, zhaoYun, zhangFei] = [20005, 20007, 20006];

let client: Client;
let heroes: HeroModel;
/** Names of the pictures that were lit, and the sounds of growth. */
let lit: (string | undefined)[];
let heard: string[];

async function start(): Promise<void> {
  client = await startClient({ account: 'mid' });
  heroes = loadedModel(ControllerConst.Hero);
  heroes.setHeroId(guanYu);
  // The mocks below look these variables up at each call, so new arrays here are enough to begin
  // from nothing.
  [lit, heard] = [[], []];
  // `lightUp` adds its holder before it asks for the effect, so `holder.parent` is already set
  // here: the picture itself if that is a group, otherwise the picture's parent. Other effects are
  // left out by name.
  vi.spyOn(
    App.SkeletonUtils as object as { addUIEffect(holder: Group, name: string): void },
    'addUIEffect',
  ).mockImplementation((holder, name) => void (name === 'level_up' && lit.push(holder.parent?.name)));
  // Other sounds, such as those of a tap, would spoil the exact comparison, so only keys that
  // begin with Grown or Risen count.
  vi.spyOn(App.SoundManager as { playEffect(key?: string): void }, 'playEffect').mockImplementation(
    (key = '') => void (/^(Grown|Risen)/.test(key) && heard.push(key)),
  );
}

const firstSkill = () => {
  const { id } = heroes.getHeroById(guanYu)?.getSkills()[0] ?? {};
  App.ViewManager.open(ViewConst.SkillDetailNewView, { hid: guanYu, skillId: id ?? 0, idx: 0, recruited: true });
};
const bonds = () => App.ViewManager.open(ViewConst.HeroDetail, ViewConst.HeroFetter);
const study = () => App.ViewManager.open(ViewConst.TnolyResearchView, modelOfResearch().getRecommendTnoly());
const levelUp = () => App.ViewManager.open(ViewConst.HeroLvUpView);

// Targets are functions because `client` is unset while this table is built, and a row can be
// found only once its window is open.
test.each<[deed: string, opens: () => unknown, taps: () => Part | string, picture: string, sound: string]>([
  ['a skill is raised', firstSkill, () => 'actionBtn', 'iconSlot', 'Grown_mp3'],
  ['a bond awakens', bonds, () => client.find('bondList').rowAt(0).actionBtn, 'iconSlot', 'Risen_mp3'],
  ['a study is finished at once', study, () => 'finishBtn', 'studyNode', 'Grown_mp3'],
  ['a hero gains levels', levelUp, () => 'useBtn', 'iconView', 'Grown_mp3'],
])('%s: its picture is lit, once for two quick taps', async (_, opens, taps, picture, sound) => {
  await start();
  opens();
  await client.wait(500);
  await client.tap(taps());
  await client.tap(taps());
  expect([lit, heard]).toEqual([[picture], [sound]]);
});

test('the row of heroes stays where the player has moved it while one of them rises, and that is heard', async () => {
  await start();
  levelUp();
  await client.wait(500);
  const row = client.find('heroList');
  row.setScrollH(row.scContent.mostX);
  await client.tap('useBtn');
  await client.wait(500);
  expect([row.getScrollH(), heard]).toEqual([row.scContent.mostX, ['Grown_mp3']]);
  // Guards the check above: in a row too short to scroll, `mostX` would be 0 and staying in place
  // would prove nothing.
  expect(row.scContent.mostX).toBeGreaterThan(200);
});

// Three cases run one after the other into the same two arrays, so the single comparison at the
// end covers them all.
test('nothing lights for what has not grown by this tap', async () => {
  await start();
  heroes.setHeroId(zhangFei);
  levelUp();
  await client.wait(500);

  client.server.fault('refuse', 'HERO_USE_ITEM_UPGRADE_REQ', 301);
  await client.tap('useBtn');

  // The player looks at another hero when the reply comes.
  client.server.fault('delay', 'HERO_USE_ITEM_UPGRADE_REQ', 600);
  // The reply is held for 600 ms, so the hero changes before it comes; the wait of 1000 ms
  // outlasts it.
  await client.tap('useBtn');
  heroes.heroId = zhaoYun;
  await client.wait(1000);

  // Another deed of his on the server has made him grow.
  const { lord } = client.server;
  // One level more would satisfy `level > before` in `noteLevel`; no order is being answered,
  // though, so `answersOrder` has to keep it dark.
  heroOf(lord, zhaoYun).level += 1;
  lord.change('uh', [changed(lord, heroOf(lord, zhaoYun))]);
  lord.report();
  await client.wait(500);
  expect([lit, heard]).toEqual([[], []]);
});
