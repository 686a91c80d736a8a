import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { mailbox } from '../../mail/mailbox.ts';
import type { Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';

const minute = 60_000;
/** What Willing Hands add, and for how long. */
const [boost, lasts] = [0.5, 8 * 60 * minute];

async function gatherer() {
  const { player, lord, building, send } = await leader();
  const { land, home, armies } = worldOf(lord);
  const site = land.nearest(home, ({ dot }) => dot.t === ViewDotType.mine && !dot.oid && !dot.ie) as Place;
  const mine = building(ViewDotType.leagueMine);
  lord.gain([[Items.gatherBoost, 1]]);
  const useHands = () => player.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${Items.gatherBoost}:1`, type: 1 });
  const gatherAt = (type: WorldTaskType, place: Place) => {
    expect(send(type, place, { heroes: 6, troops: 5000 })).toBe(200);
    const [army] = armies.values();
    clock.advance(army.seconds * 1000 + 1000);
    return army;
  };
  return { player, lord, site, mine, useHands, gatherAt };
}

test.each([
  ['a resource site', WorldTaskType.mine, 'world_mine', 3600],
  ['the alliance’s mine', WorldTaskType.leagueMineCollect, 'league_mine', 1],
] as const)('Willing Hands speed up an army that gathers already at %s', async (_, type, table, unit) => {
  const { player, lord, site, mine, useHands, gatherAt } = await gatherer();
  const place = type === WorldTaskType.mine ? site : mine;
  const army = gatherAt(type, place);
  clock.advance(minute);
  const { mc: before = 0, mob: had = 0, cd: slow = 0 } = army.record;
  useHands();
  const { mc = 0, mob, cd = 0 } = player.pushes('SWICHSTATE_PUSH').at(-1) ?? {};
  expect(mob).toBe(had);
  expect(((mc - before) * 3600) / unit).toBeCloseTo(boost * lord.tables.number(table, place.dot.tid ?? 0, 'crop'), -1);
  expect(cd * mc).toBeCloseTo(slow * before, -5);
  const loads = lord.deeds.count('gather', 0);
  army.goHome();
  expect(lord.deeds.count('gather', 0) - loads).toBe(1);
});

test('they do so just as long as they last, also while the lord is away', async () => {
  const { player, lord, site, useHands, gatherAt } = await gatherer();
  useHands();
  clock.advance(lasts - 10 * minute);
  const army = gatherAt(WorldTaskType.mine, site);
  const { mc: faster = 0, mob: had = 0 } = army.record;
  player.leave();
  clock.advance(20 * minute);
  await Player.enter(server, lord.account);
  const { mc = 0, mob = 0 } = army.record;
  expect(faster / mc).toBeGreaterThan(1.2);
  const boosted = 10 * 60 - army.seconds - 1;
  expect(mob).toBeCloseTo(had + (boosted * faster + (20 * 60 - boosted) * mc) / 3600, -1);
});

test('a scout sent to a site where the own army gathers finds it there, with its load', async () => {
  const { player, lord, site, gatherAt } = await gatherer();
  const { army } = gatherAt(WorldTaskType.mine, site);
  clock.advance(minute);
  const { x, y } = site.dot;
  expect(player.ask('WORLD_SCOUT_REQ', { x, y }).state).toBe(200);
  const [{ armys = [], tn }] = lord.of(mailbox).reports;
  expect(armys.map(({ defe, fs }) => [defe?.n, fs?.map(({ id, to }) => [id, to])])).toEqual([
    [lord.record.n, army.units.map(({ hid, trp }) => [hid, trp])],
  ]);
  expect([armys[0]?.har?.[0]?.v, tn]).toEqual([
    player.ask('CITY_LOAD_REQ').body.t?.[0]?.mob,
    lord.tables.text('world_mine', site.dot.tid ?? 0, 'name'),
  ]);
});
