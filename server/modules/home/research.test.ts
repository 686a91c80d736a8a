/*
 * Checks what studies and VIP levels change for a lord on a test server. Studies are set by
 * `study` or put into the research state directly, without the requests that players use for it.
 * The effect is then read by comparing figures before and after, or from the pushes that follow.
 */
import { expect, test } from 'vitest';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { city } from '../build/city.ts';
import { costOfTroops, trainingTime } from '../build/troops.ts';
import { research } from './research.ts';

/** The id of the row with that name. */
const named = (table: TableWith<'id' | 'name'>, name: string) =>
  Number(server.lord.tables.rows(table).findLast((row) => row.name === name)?.id);

/**
 * Writes the level straight into the research state, so no conditions, cost or time apply, then
 * settles the lord.
 */
function study(name: string, level: number): void {
  server.lord.of(research).levels.set(named('science_base', name), level);
  server.lord.realm.settle(server.lord);
}

test('all four kinds of troops are trained for less, and faster, as two studies promise', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const { barracks, stables, archeryRange, strategyHall } = Buildings;
  const camps = [...lord.of(city).buildings.values()].filter(({ tid }) =>
    [barracks, stables, archeryRange, strategyHall].some((id) => id === tid),
  );
  const figures = () =>
    camps.map((camp) => [costOfTroops(lord, camp.tid, 1000)[0]?.[1] ?? 0, trainingTime(lord, camp, 10_000)] as const);
  // A mid lord can start with studies partly learned, so the baseline sets this one to 0.
  study('Army Contracts', 0);
  const before = figures();
  study('Army Contracts', 5);
  lord.gain([[named('buff_base', 'One Drum'), 1]]);
  expect(before).toHaveLength(4);
  for (const [at, [cost, time]] of figures().entries()) {
    // A precision of -1 allows a difference below 5, which leaves room for rounding in the cost.
    expect(cost).toBeCloseTo(0.9 * (before[at]?.[0] ?? 0), -1);
    expect(time).toBeLessThan(before[at]?.[1] ?? 0);
  }
});

test('lord and heroes learn more in the campaign by two studies', async () => {
  const player = await Player.enter(server, 'rich');
  const learned = () => {
    const { ps, hes } = player.ask('DRAGON_FIGHT_REQ', {
      oid: 20101,
      hids: '1:20005;2:20007;3:20006',
      isPassed: true,
    }).body;
    return [ps?.[0]?.v ?? 0, hes?.[0]?.e ?? 0] as const;
  };
  // A rich lord can begin with studies at their highest level, so both go back to 0 before the
  // first fight is measured.
  study('Court Historians', 0);
  study('Masters at Arms', 0);
  const [lordExp, heroExp] = learned();
  study('Court Historians', 5);
  study('Masters at Arms', 5);
  expect(learned()).toEqual([Math.round(1.1 * lordExp), Math.round(1.15 * heroExp)]);
});

test('a VIP level frees the last minutes of the study that runs, and brings the scholar at the gate sooner', async () => {
  const player = await Player.enter(server, 'poor');
  const { lord } = server;
  const [row] = lord.tables.rows('science_college');
  // The study is set running by hand, with an hour left, since `newVipLevel` pushes news only
  // while there is one.
  if (row) lord.of(research).running = { row, until: lord.now + 3600, isShortened: false };
  lord.gain([[Resources.vipPoint, 6000]]);
  lord.realm.settle(lord);
  expect(player.pushes('SCIENCE_UPDATE_PUSH')).toMatchObject([{ free: 1 }]);
  expect(player.pushes('ANSWER_PRINCIPAL_UPDATE_PUSH')).toMatchObject([{ halve: 1 }]);
});
