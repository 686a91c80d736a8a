import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { WarReportRecord } from '#modules/world/world/records/wire.ts';

/** A post that is open. What is left out stays as it was, save `b`. */
export interface PostEntry {
  /** The post. */
  i: number;
  /** Stars, and 1 for each of their three conditions that was met. */
  s?: number;
  sd?: number[];
  /** 1: passed. */
  p?: number;
  /** While it is 0, the post of the setting `setSkip` is fought without the formation screen. */
  b?: number;
}

/** A chapter that is open. What is left out stays as it was. */
export interface ChapterEntry {
  /** The chapter. */
  i: number;
  /** Its stars, and the thresholds of the boxes that were taken. */
  ss?: number;
  sa?: number[];
  /** 1: all of it is passed. */
  p?: number;
  /** Its posts. */
  os?: PostEntry[];
}

/** What every reply and the push may carry. Counts name their post in `k`; an empty list sets all of them to 0. */
export interface CampaignState {
  /** Chapters as they are loaded, and those that have just changed. */
  cs?: ChapterEntry[];
  ucs?: ChapterEntry[];
  /** Bought tries: of several posts, of one. */
  bs?: Reward[];
  ub?: Reward;
  /** Used tries. */
  fs?: Reward[];
  uf?: Reward;
}

/** Hero `i` has gained `e`: his experience went from `b` to `a`, his level from `z` to `y`. `n` 1: he is a monster. */
export type HeroExpEntry = Readonly<Record<'i' | 'e' | 'b' | 'a' | 'z' | 'y', number>> & { readonly n?: number };

/** `eq` is the server's record of a piece of gear. */
export type Spoil = Reward & { eq?: object };

/** What the fights of all modes that end on the result screens are answered with. */
export interface FightReply {
  /** 1: won. */
  w: number;
  /** Stars. */
  s?: number;
  rpt: BattleReport;
  /** The record for the report screen. */
  rpm?: WarReportRecord;
  /** Spoils, and what the heroes have learned. */
  ps?: Spoil[];
  hes?: HeroExpEntry[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DRAGON_LOAD_REQ: Empty;
    DRAGON_LOAD_RES: CampaignState;
    /** `fc` 1: forced, with the post's own line-up. */
    DRAGON_FIGHT_REQ: { oid: number; hids: string | null; fc?: 0 | 1; isPassed: boolean };
    /** `i` is the chapter to return to. */
    DRAGON_FIGHT_RES: CampaignState & FightReply & { i?: number };
    DRAGON_SWEEP_REQ: { oid: number; swip: number };
    /** The lord's experience of all runs, and the spoils of each. */
    DRAGON_SWEEP_RES: CampaignState & { e: number; pss: Reward[][] };
    DRAGON_BUYFIG_REQ: { oid: number; buy: number };
    DRAGON_BUYFIG_RES: CampaignState;
    DRAGON_TAKESTAR_REQ: { cid: number; star: number };
    /** `ps`: what lay in the box. */
    DRAGON_TAKESTAR_RES: CampaignState & { ps?: Reward[] };
    DRAGON_UPDATE_PUSH: CampaignState;
  }
}
