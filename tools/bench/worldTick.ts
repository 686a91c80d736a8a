/** What the world's tick of every second costs on the main thread, with more in the model than a server ever sends. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Player } from '../player.ts';
import type { Measure } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';

const ticks = 200;
/**
 * Spread into convoys, marches and wars below, so all of them start with the same times.
 */
const timed = { cd: 3600, tcd: 3600 };
/**
 * Ids start at 1, so no made object has the id 0.
 */
const many = <Thing>(count: number, make: (id: number) => Thing) =>
  Array.from({ length: count }, (_, at) => make(at + 1));
/**
 * Fills columns of 50 on even coordinates, so no two ids share a tile: id 1 gives (2, 4), id 49
 * (2, 100), id 50 (4, 2).
 */
const tile = (id: number) => ({ x: 2 + 2 * Math.floor(id / 50), y: 2 + 2 * (id % 50) });

export const measure: Measure = async () => {
  const player = await Player.start();
  try {
    const page = await player.open([320, 569]);
    await player.enter(page, 'rich');
    const { server } = player;
    const convoys = many(10, (id) => ({ tid: id, mid: id, point: tile(id), ...timed }));
    // Buildings that are bound to leave are the dearest objects, hidden marches the dearest marches.
    const dots = many(2000, (id) => ({ t: ViewDotType.fort, ...tile(id), cpl: 1, extCd: 3600 }));
    const tp = many(500, (id) => ({ id, i: id, s: TaskState.go, sx: 5, sy: 5, ex: 60, ey: 60, sur: 60, ...timed }));
    const t = many(8, (u) => ({
      u,
      t: WorldTaskType.mine,
      s: TaskState.collection,
      ct: u,
      tx: 5,
      ty: 5,
      mob: 1,
      mc: 9,
    }));
    const wars = many(20, (wid) => ({ wid, sur: 60, ...timed }));
    server.push('WORLD_ARROUNDDOT_RES', { x: 50, y: 50, dots });
    server.push('WORLD_CASTLE_PUSH', { t, wars, depotMsgs: convoys, cmtMsgs: convoys, rsbMsgs: convoys });
    server.push('WORLD_LOADMARCHBLOCK_RES', { tp, bids: '1' });

    // Source text for the page, not a value here: each use looks the model up anew, within the
    // timed ticks too.
    const model = `game.classes.App.ControllerManager.getControllerModel(${ControllerConst.World})`;
    // Pushed messages take time to reach the model, and timing must not begin on a half-filled
    // one. The sizes must match exactly, or the wait ends in a timeout.
    await page.waitForFunction(`${model}.getTaskMovePushs().size === 500 && ${model}.getViewDotMsgs().size === 2000`);
    const costOf = await stopwatchOf(page);
    const times: number[] = [];
    // The 200 ticks run as one script in the page, so one timing covers them all; dividing gives
    // the milliseconds of a single tick.
    for (let round = 0; round < 5; round++)
      times.push((await costOf(`for (let tick = 0; tick < ${ticks}; tick++) ${model}.updateCd()`)) / ticks);
    // The median of five rounds: 3, 1, 9, 2, 2 sort to 1, 2, 2, 3, 9 and give 2, so one slow round
    // does not count.
    const value = times.sort((a, b) => a - b)[2];
    return [{ what: 'tick over 2,000 objects, 500 marches and full queues', value, unit: 'ms', aim: 1 }];
  } finally {
    // Runs as well when entering or waiting fails.
    await player.close();
  }
};
