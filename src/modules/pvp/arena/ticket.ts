import { addUse } from '#common/items/useItem.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ArenaConst } from './ArenaConst.ts';

/** The item that gives one more fight. */
const ticket = 30083;

addUse(
  ticket,
  (id, count) => App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_USE_ARENAITEM_REQ, id, count),
  // Fights that are left are gone at midnight.
  1,
);
