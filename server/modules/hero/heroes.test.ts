/*
 * Sends requests through a GameServer as a Player would, then checks the replies and the state of
 * the lord behind them. Every test starts with a server of its own, which the player 'mid' has
 * entered, while the tables are loaded once and shared. A test that lets someone else enter reads
 * `server.lord` after that, because it then stands for the newcomer.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { loadTables } from '#resource/tables/load.ts';
import { heroId } from '#resource/tables/src/ids/index.ts';
import { Player } from '#tests/support/Player.ts';
import type { RequestName } from '../../core/GameModule.ts';
import { GameServer } from '../../core/GameServer.ts';
import { Reason } from '../../core/refuse.ts';
import { allHeroes, heroOf, sheetOf } from './heroes.ts';
import { roll } from './tavern.ts';

const tables = await loadTables();
const [liuBei, guanYu, zhaoYun, maChao, luBu] = [20001, 20005, 20007, 20012, 20025];
let server: GameServer;
let player: Player;
let giveBack: () => void;
beforeEach(async () => {
  giveBack = clock.takeOver();
  server = new GameServer({ tables });
  player = await Player.enter(server, 'mid');
});
// Runs after a failed test too, so the clock that was taken over does not leak into the next one.
afterEach(() => giveBack());

// Each row gives a request, its body and the reason expected. The bond is refused for a member:
// Liu Bei himself is there, but `heroOf` looks up all whom the bond names.
test.each<[RequestName, object, number]>([
  ['HERO_ADVANCE_REQ', { hid: luBu }, Reason.heroNotOwned],
  ['HERO_ADVANCE_REQ', { hid: zhaoYun }, Reason.notReached],
  ['HERO_STAR_BREAK_REQ', { hid: guanYu }, Reason.notReached],
  ['HERO_STAR_ACTIVATE_REQ', { hid: zhaoYun }, Reason.alreadyDone],
  ['HERO_EXERCISE_REQ', { hid: guanYu, type: 2 }, Reason.alreadyDone],
  ['HERO_USE_ITEM_UPGRADE_REQ', { hid: maChao, itemId: 31401, num: -5 }, Reason.unknown],
  ['HERO_USE_ITEM_UPGRADE_REQ', { hid: maChao, itemId: 30001, num: 1 }, Reason.unknown],
  ['HERO_SKILL_EXERCISE_REQ', { hid: liuBei, type: 1, skillId: 80014 }, Reason.notReached],
  ['HERO_FETTER_REQ', { hid: liuBei, fetterId: 2 }, Reason.heroNotOwned],
  ['HERO_GET_LIFEAWARD_REQ', { hid: liuBei, star: 5 }, Reason.notReached],
  ['HERO_COMPOUND_REQ', { hid: guanYu }, Reason.alreadyDone],
  ['HERO_COMPOUND_REQ', { hid: luBu }, Reason.shards],
  ['HERO_FRAGMENT_EXCHANGE_REQ', { id: 31028, n: 1, target: 31025 }, Reason.unknown],
  ['STORE_LOTTER_REQ', { type: 5 }, Reason.notOpen],
  ['STORE_GET_AWARD_REQ', {}, Reason.notReached],
])('%s %j is refused with %i and changes nothing', (name, body, state) => {
  const { lord } = server;
  // The copy is needed because heroes are changed in place: without it, `before` would change
  // along with them and the comparison would prove nothing.
  const all = () => structuredClone([allHeroes(lord), lord.items, lord.record]);
  const before = all();
  // The array is filled from left to right, so the second `all()` sees the state after the
  // request.
  expect([player.ask(name, body as never).state, all()]).toEqual([state, before]);
});

test('a chapter pays once', () => {
  const claim = () => player.ask('HERO_GET_LIFEAWARD_REQ', { hid: liuBei, star: 3 }).state;
  expect([claim(), claim()]).toEqual([200, Reason.alreadyClaimed]);
});

test('a buff that comes makes heroes and lord stronger, and the client is told', () => {
  const { lord } = server;
  const effect = lord.tables
    .rows('buff_effect')
    .findLast((row) => row.effecttype === EffectTypeIds.AllHero && row.effect === AttrIds.PHYATK);
  // The ids are split before they are compared, since a search in the text would find 12 in 112 as
  // well.
  const buff = lord.tables.rows('buff_base').find(({ effectid }) => effectid.split(';').includes(String(effect?.id)));
  // Marks the roster as loaded; until then `settle` drops the old sheets but reports no heroes.
  player.ask('HERO_LOAD_REQ', {});
  const [score, power] = [sheetOf(lord, heroOf(lord, guanYu)).score, lord.record.s];
  lord.gain([[Number(buff?.id), 1]]);
  // The buff was gained outside a request, so another one is made before the pushes are read.
  player.ask('STORE_LOAD_REQ', {});
  const told = player.pushes('ITEM_UPDATE_PUSH').flatMap(({ uh = [] }) => uh);
  expect(told.find(({ id }) => id === guanYu)?.sc).toBeGreaterThan(score);
  expect(lord.record.s).toBeGreaterThan(power);
});

test('a grand draw brings a hero one time in five, as its preview says', () => {
  // Hero ids end at 29999, so the filter leaves out the shards. With one digit of precision the
  // share may miss 0.2 by less than 0.05: of 5000 draws, more than 750 and fewer than 1250 must be
  // heroes.
  const heroes = roll(server.lord, 2, 5000).filter(({ k }) => k < 30000);
  expect(heroes.length / 5000).toBeCloseTo(0.2, 1);
});

test('whom a quest promises, nobody meets in the Tavern before', async () => {
  await Player.enter(server, 'new');
  const { lord } = server;
  const [xuChu, zhaoYun] = [heroId('xuChu'), heroId('zhaoYun')];
  // Zhao Yun is the counter-check: he shows that 5000 draws do bring heroes, so Xu Chu's absence
  // means something.
  const comes = (id: number) => roll(lord, 2, 5000).some(({ k }) => k === id);
  expect([comes(xuChu), comes(zhaoYun)]).toEqual([false, true]);
  lord.gain([[xuChu, 1]]);
  expect(comes(xuChu)).toBe(true);
});

test('a hero whom the lord has already comes as shards, and that is what a reward shows', () => {
  const { lord } = server;
  const shards = (hero: number, times: number) => {
    const { pieceid, piece } = tables.hero_info?.[hero] ?? {};
    // Rounded for each copy before multiplying: if `piece` were 25, two copies would give 26
    // shards, not 25.
    return { k: Number(pieceid), v: times * Math.ceil(Number(piece) / 2) };
  };
  expect(lord.gain([[guanYu, 1]])).toEqual([shards(guanYu, 1)]);
  // Of three copies the first becomes the hero, and the other two turn into shards.
  expect(lord.gain([[luBu, 3]])).toEqual([{ k: luBu, v: 1 }, shards(luBu, 2)]);
  expect(lord.setAside(() => lord.gain([[luBu, 1]]))).toEqual([shards(luBu, 1)]);
});

test('a new lord’s first "Recruit" brings a new hero, also after the free ten', async () => {
  const owned = () => allHeroes(server.lord).length;
  const comes = [];
  for (let at = 0; at < 20; at++) {
    const newcomer = await Player.enter(server, `new${at}`);
    newcomer.ask('STORE_LOTTER_REQ', { type: 5 });
    newcomer.ask('STORE_GET_AWARD_REQ', {});
    // Counted after the free ten, so that heroes who came with those are not credited to the
    // "Recruit".
    const before = owned();
    newcomer.ask('STORE_LOTTER_REQ', { type: 1 });
    comes.push(owned() - before);
  }
  expect(comes).toEqual(Array(20).fill(1));
});
