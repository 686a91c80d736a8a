import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';

export const ShipPhase = { coming: 0, docked: 1, gone: 2 } as const;

/** A merchant's ship; all others are pirates'. */
export const tradeShip = 1;

/** What the model of the ship knows. */
export interface ShipState {
  readonly st: number;
  readonly ty: number;
  /** The cargo: items and how many. */
  readonly dob?: readonly { readonly k?: number; readonly v: number }[];
  /** The kind of the ship that was docked last. */
  shipType?: number;
  /** Milliseconds until it arrives or leaves. */
  getEndTime(): number;
  notify(): void;
}

/** Kept by the ship's controller for the whole run. */
interface ShipMoves {
  /** A ship leaves, or has left while nobody saw it. */
  shipOut: boolean;
  palyShipIn: boolean;
}

export const state = (): ShipState | undefined => App.ControllerManager.getControllerModel(ControllerConst.Ship);
export const moves = (): ShipMoves | undefined => App.ControllerManager.getController(ControllerConst.Ship);
