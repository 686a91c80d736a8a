import type { Reward } from '#framework/net/Messages.ts';

/** Something that an officer has given to a member. The time is in milliseconds. */
export interface AllotRecord {
  /** Name of the alliance, and of the member. */
  l: string;
  m: string;
  /** What he got. */
  i: Reward;
  time: number;
}

/** A line of the honours: a row of `mail_system`, its values, and things that it names. The time is in seconds. */
export interface HonourRecord {
  tid: number;
  /** When, and the values. */
  t: number;
  f?: (number | string)[];
  item?: Reward[];
}

/** Each list that is present replaces the one before. */
export interface WelfareUpdate {
  /** What lies in stock. */
  i?: Reward[];
  /** What was given to members, and the honours. */
  r?: AllotRecord[];
  hs?: HonourRecord[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    LEAGUE_REWARD_LOAD_REQ: Empty;
    LEAGUE_REWARD_LOAD_RES: WelfareUpdate;
    LEAGUE_REWARD_RECORD_LOAD_REQ: Empty;
    LEAGUE_REWARD_RECORD_LOAD_RES: WelfareUpdate;
    LEAGUE_HONOR_LOAD_REQ: Empty;
    LEAGUE_HONOR_LOAD_RES: WelfareUpdate;
    /** Ids of members, each with a comma behind it, and what each of them gets. */
    LEAGUE_REWARD_ALLOC_REQ: { tid: string; item: number; num: number };
    LEAGUE_REWARD_ALLOC_RES: Empty;
    /** How many there are now. */
    LEAGUE_REWARD_ALLOC_PUSH: { i: Reward[] };
  }
}
