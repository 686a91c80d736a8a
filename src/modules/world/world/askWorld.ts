import { App } from '#framework/App.ts';
import type { FunctionId, ModuleFunction } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldConst } from './WorldConst.ts';

/** Calls a function of the world from a row or a menu, which have no controller of their own. */
export const askWorld = <Type extends ModuleFunction>(id: FunctionId<Type>, ...args: Parameters<Type>) =>
  App.ControllerManager.applyFunc(ControllerConst.World, id, ...args);

/** With the kind of what lies there, a large object comes to the middle of the screen. */
export const jumpToTile = (x: number, y: number, type?: ViewDotType): void =>
  askWorld(WorldConst.JUMP_TO_WROLD, { x, y, ...(type && { type }) });
