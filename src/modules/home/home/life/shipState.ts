import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ModelOf } from '#framework/Modules.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';

export const ShipPhase = { coming: 0, docked: 1, gone: 2 } as const;

/** A merchant's ship; all others are pirates'. */
export const tradeShip = 1;

export type ShipState = ModelOf<typeof ControllerConst.Ship>;

export const state = () => modelOf(ControllerConst.Ship);
/** The ship's controller keeps for the whole run whether a ship is coming in or leaving. */
export const moves = () => controllerOf(ControllerConst.Ship);
