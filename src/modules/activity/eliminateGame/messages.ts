import type { Empty, Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { EliminateGameType } from './EliminateGameConst.ts';

export interface ServerCell {
  raw: number;
  col: number;
  color: EliminateGameType;
}

/** From where to where a piece falls. A new one comes from nowhere. */
export interface ServerMove {
  k?: ServerCell | Empty;
  v: ServerCell;
}

/** Something that was won. Gear comes with the record of the very piece. */
export interface Prize extends Reward {
  /** A piece of gear, wings. */
  eq?: object;
  fv?: object;
}

export interface EliminateGameBody extends EventBody {
  gameBoard?: ServerCell[];
  /** Pieces that fall after a play, and new ones. */
  drop?: ServerMove[];
  fill?: ServerMove[];
  /** What was won, by the time in milliseconds. */
  rewardRecord?: Readonly<Record<string, Prize[]>>;
  /** Tasks whose rewards were claimed, and how far the lord is with each type of task. */
  targetClaim?: Readonly<Record<string, boolean | number>>;
  target?: Readonly<Record<string, number>>;
  /** What he has just got. */
  ob?: Prize[];
  point?: number;
  usedFreeTime?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ELIMINATE_REQ: { pos: string };
    ELIMINATE_RES: EliminateGameBody;
    ELIMINATE_TARGET_REQ: { id: number };
    ELIMINATE_TARGET_RES: EliminateGameBody;
  }
}
