import type { Reward } from '#framework/net/Messages.ts';
import type { FightReply } from '../campaign/messages.ts';

/** What has changed in the drill; what is left out stays as it was. */
export interface DrillUpdate {
  /** By chapter: the stages that are open. */
  cbm?: Record<string, number[]>;
  /** Stages that are passed. */
  pis?: number[];
  /** Tries that are left today, and those that were bought. */
  rts?: number;
  pts?: number;
  /** Kept, but read by nobody. */
  ts?: number;
  /** 1: the last challenge was won. */
  w?: number;
  /** Spoils of the last sweep, a list for each round. */
  ob?: Reward[][];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DRILL_UPDATE_PUSH: DrillUpdate;
    DRILL_LOAD_REQ: Empty;
    DRILL_LOAD_RES: DrillUpdate;
    /** `ts`: how many tries are bought. */
    DRILL_PURCHASE_REQ: { ts: number };
    DRILL_PURCHASE_RES: DrillUpdate;
    /** A stage, and how often. */
    DRILL_SWEEP_REQ: { bi: number; sts: number };
    DRILL_SWEEP_RES: DrillUpdate;
    /** `bi`: the stage, `hids`: the formation. */
    DRILL_CHALLENGE_REQ: { bi: number; hids: string };
    DRILL_CHALLENGE_RES: Omit<DrillUpdate, 'w' | 'ob'> & FightReply;
  }
}
