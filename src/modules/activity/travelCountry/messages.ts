import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** Something that was won. Gear comes with the record of the very piece. */
export interface TravelPrize extends Reward {
  /** A piece of gear, wings. */
  eq?: object;
  fv?: object;
}

/** A cell of the road, or where a move ends. */
export interface TravelCell {
  /** 0 to 24. */
  pos: number;
  /** The kind of sign that stands there; 0 for none. */
  id: number;
  /** The number that the sign shows: of cells to move, or by which the next throw is multiplied. */
  move?: number;
  reward?: TravelPrize[];
}

export interface TravelBody extends EventBody {
  /** Free throws that the lord has had. */
  freeTimes?: number;
  nowPos?: number;
  /** The throw moved nothing: how often that has happened in a row, less one. */
  stunTimes?: number;
  roadMap?: TravelCell[];
  /** What the die shows. */
  dice?: number;
  /** The moves of a throw, two at most. */
  result?: TravelCell[];
  /** How far the lord is with each kind of goal. */
  target?: Record<string, number>;
  targetClaim?: Record<string, unknown>;
  /** What was won, by the moment in milliseconds. */
  records?: Record<string, TravelPrize[]>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TRAVEL_REQ: Empty;
    TRAVEL_RES: TravelBody;
    TRAVEL_TARGET_REQ: { id: string };
    TRAVEL_TARGET_RES: TravelBody;
  }
}
