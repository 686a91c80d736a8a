/*
 * Checks the war hall through a started client: which plays a tab lists, how they are described,
 * and when something waits in them. A new client is started before each test. The window tests
 * open the hall and then wait, because the winners' names reach it after it has opened. Where a
 * test needs an exact state, it puts an object in place of a model or writes to the loaded model,
 * then asks the hall or the play itself. The table at the end runs one check for several plays,
 * each with its own ways to empty and fill it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CentralPlainsState } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import { KingBattleConfig } from '#modules/pvp/duel/KingBattleConfig.ts';
import { SysCityWarState } from '#modules/world/world/WorldEnums.ts';
import { rankRow } from '#server/modules/pvp/arena/ladder.ts';
import type { Client } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { whileStandingIn } from '#tests/support/standIn.ts';
import { startLord } from '#tests/support/startLord.ts';
import { playOf } from './plays.ts';
import { WarHallType, WarPlayConst } from './WarHallConst.ts';

let client: Client;
beforeEach(async () => {
  ({ client } = await startLord('mid'));
});

/**
 * Opens the hall and gives the answers 100 ms to arrive, so that a caller finds the rows already
 * filled. It throws when no window came back, which also spares callers a check for null.
 */
async function openHall() {
  const hall = App.ViewManager.open(ViewConst.WarHallView);
  await client.wait(100);
  if (!hall) throw new Error('The war hall does not open');
  return hall;
}

test('the plays that are open come first, the others say what they need and take no taps', async () => {
  const { warPlayList } = await openHall();
  const rows = warPlayList.listData;
  // Index of the first locked row: with open, open, locked it is 2, and all rows from there on
  // must be locked. With no locked row it is -1, so the slice holds just the last, open row and
  // the test fails; the lord needs at least one locked play.
  const locked = rows.findIndex(({ unlock }) => !unlock);
  expect(rows.slice(locked).every(({ unlock, lockTip, dot }) => !unlock && lockTip && !dot)).toBe(true);
  expect(rows.find(({ id }) => id === 2)?.description).toContain(rankRow(client.server.lord, 1).n);
});

test('the winners are named even if the player has chosen their tab before they were told', async () => {
  const hall = App.ViewManager.open(ViewConst.WarHallView);
  // Chosen before the wait, so the rows of this tab are first asked for without the names. The
  // optional calls let a missing hall through to the last line, where the undefined description
  // fails.
  hall?.tabGp.onSelectHandler?.(WarHallType.DAY);
  await client.wait(100);
  const arena = hall?.warPlayList.listData.find(({ id }) => id === WarPlayConst.ARENA);
  expect(arena?.description).toContain(rankRow(client.server.lord, 1).n);
});

test('after a reconnect the winners are still named, and the player stays in his tab', async () => {
  const hall = await openHall();
  hall.tabGp.onSelectHandler?.(WarHallType.SPECIAL);
  // A function, not a value, because the rows have to be looked up again after the reconnect.
  const duel = () => hall.warPlayList.listData.find(({ id }) => id === WarPlayConst.KingBattle)?.description;
  const before = duel();
  client.server.fault('close');
  await client.wait(6000);
  loadedModel(ControllerConst.Maze).setLoginState(1);
  // `before` must be a string in its own right; otherwise a row missing both times would give two
  // equal undefined values and pass. Finding the duel without choosing the tab again shows that
  // the tab was kept.
  expect([before, duel()]).toEqual([expect.any(String), before]);
});

test('a play without an event is hidden, and only a change of what is listed draws the rows again', async () => {
  const hall = await openHall();
  // The cast makes `s` a plain number, so that another state can be assigned to it further down.
  const plains = { s: CentralPlainsState.notExist as number, getRedNum: () => 2 };
  const ids = () => hall.warPlayList.listData.map(({ id }) => id);
  whileStandingIn(ControllerConst.CentralPlains, plains, () => {
    hall.tabGp.onSelectHandler?.(WarHallType.SPECIAL);
    expect(ids()).not.toContain(14);
    // Spied on only after the tab is chosen, so that the drawing this causes is not counted. The
    // spy still calls the real method, which the last step needs for its new row.
    const told = vi.spyOn(hall.warPlayList, 'refreshList');
    hall.updateByModel(plains as never);
    expect(told).not.toHaveBeenCalled();
    // Changes the very object that stands in for the model, so the hall meets the new state at its
    // next update.
    plains.s = CentralPlainsState.Open;
    hall.updateByModel(plains as never);
    expect(ids()).toContain(14);
  });
});

test('a tab and the city show that something waits in an open play', () => {
  const hall = loadedModel(ControllerConst.WarHall);
  const waits = (tries: number) => {
    whileStandingIn(ControllerConst.Arena, { getWarHallRed: () => tries }, () => void hall.getIsWarHallRed());
    return hall.redDot[WarHallType.DAY]?.includes(WarPlayConst.ARENA) ?? false;
  };
  // The order matters: 2 sets the dot first, so the 0 after it proves that the dot is taken away
  // again.
  expect([waits(2), waits(0)]).toEqual([true, false]);
});

const of = loadedModel;
const { Altar, KingBattle, PassKillGeneral, Teamwar, WarDrill, World, Invade } = ControllerConst;
/** By play: what leaves nothing to do there, and what waits then. */
test.each<[play: keyof typeof WarPlayConst, nothing: () => unknown, ...waits: (() => unknown)[]]>([
  ['DRILL', () => of(WarDrill).updateDataVo({ rts: 0 }), () => of(WarDrill).updateDataVo({ rts: 1 })],
  [
    'PASSGENERAL',
    () => assign(of(PassKillGeneral), { resetNums: 1 }),
    () => assign(of(PassKillGeneral), { resetNums: 0 }),
  ],
  [
    'Teamwar',
    () => of(Teamwar).updateData({ count: 0, vos: [] }),
    () => of(Teamwar).updateData({ count: 1 }),
    () => of(Teamwar).updateData({ vos: [{ r: 4, n: '', self: 1, claimed: 0 }] as never }),
  ],
  [
    'KingBattle',
    () => assign(of(KingBattle), { fn: KingBattleConfig.fightNumMax }),
    () => assign(of(KingBattle), { fn: KingBattleConfig.fightNumMax - 1 }),
  ],
  ['Altar', () => assign(of(Altar), { isJoin: true }), () => assign(of(Altar), { isJoin: false })],
  [
    'SySCityWar',
    () => of(World).loadCityActOpen({ s: SysCityWarState.preview, prs: 2, lrs: 2 }),
    () => of(World).loadCityActOpen({ prs: 1 }),
    () => of(World).loadCityActOpen({ lrs: 1 }),
  ],
  [
    'Invade',
    () => of(Invade).invadeLoadRes({ rs: 2, as: [] }),
    () => of(Invade).invadeLoadRes({ rs: 1 }),
    () => of(Invade).invadeLoadRes({ as: [1] }),
  ],
])('%s has a dot while something waits there', (play, nothing, ...waits) => {
  // Applies the news in order and then asks the play for its dot. A play that is not found, or has
  // no `dot`, counts as false.
  const hasDot = (...news: (() => unknown)[]) => {
    for (const tell of news) tell();
    return !!playOf(WarPlayConst[play])?.dot?.();
  };
  // `nothing` runs again before each wait, so that one cause cannot hide behind the one before it.
  // For Teamwar, `count: 1` is cleared before `vos` is filled, and the result must be false, true,
  // true.
  expect([hasDot(nothing), ...waits.map((wait) => hasDot(nothing, wait))]).toEqual([false, ...waits.map(() => true)]);
});
