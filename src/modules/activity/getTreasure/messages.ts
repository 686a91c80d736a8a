import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What the event offers. */
export interface TreasureConf {
  /** Daily quests for one challenge point. */
  time?: number;
  /** Points that each guard asks for. */
  cost?: { k: number }[];
  /** Rewards by the points that were used. */
  award?: { k: number; v: Reward[] }[];
  /** What may come out of a won and of a lost challenge. */
  victory?: Reward[];
  fail?: Reward[];
}

export interface GetTreasureActBody extends EventBody {
  conf?: TreasureConf;
  /** Challenge points that the lord holds, and those that he has used. */
  igt?: number;
  uig?: number;
  /** 1: he has won his last challenge. */
  win?: number;
  /** Goals whose rewards were claimed. */
  aw?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `cost`: the points that the guard asks for. */
    CHESTACT_MERRO_REQ: { cost: number };
    CHESTACT_MERRO_RES: GetTreasureActBody;
    CHESTACT_GETAWARD_REQ: { itergral: number };
    CHESTACT_GETAWARD_RES: GetTreasureActBody;
  }
}
