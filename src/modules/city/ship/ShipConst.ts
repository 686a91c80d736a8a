import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'Ship', Form>;

/** The pirates' id, and the hero of each position. */
export type Crew = Record<'id' | `f${1 | 2 | 3 | 4 | 5 | 6}`, number>;

/** Functions of the module `Ship`. */
export const ShipConst = {
  SHIP_LOAD_REQ: 1 as FunctionId<() => void>,
  /** Unloads the trade ship. */
  SHIP_GET_WARD_REQ: 4 as FunctionId<() => void>,
  SHIP_ATK_PIRATE_REQ: 6 as FunctionId<(crew: Crew) => void>,
} as const;

/** Notice: the time of the docked ship has run out. */
export const shipLeave = 'shipLeave' as unknown as NoticeId;
