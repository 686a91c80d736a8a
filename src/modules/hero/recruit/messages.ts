import type { Reward } from '#framework/net/Messages.ts';

/** What is left out has not changed. */
export interface RecruitState {
  /** Free normal draws used today. */
  cf?: number;
  /** Seconds until the next free normal draw, and high draw. */
  ccd?: number;
  hcd?: number;
  /** 1: the trial ten-draw is offered. */
  of?: number;
  /** Its tries so far, and the ten entries of the latest. */
  tfc?: number;
  show?: Reward[];
  /** 1: its result is taken. */
  tf?: number;
}

/** The outcome of a draw. Events and devices build the same for the results screen. */
export interface Drawn extends Pick<RecruitState, 'show'> {
  /** Each an item or a hero; with one whom the lord had, `ob` is what has come in his place. */
  lotterOb?: { hid?: number; ob?: Reward }[];
  /** What comes besides. */
  extraOb?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    STORE_LOAD_REQ: Empty;
    STORE_LOAD_RES: RecruitState;
    STORE_UPDATE_PUSH: RecruitState;
    /** 1 to 5 as in `RecruitTypes`, 6 for jade. */
    STORE_LOTTER_REQ: { type: number };
    STORE_LOTTER_RES: RecruitState & Drawn;
    STORE_GET_AWARD_REQ: Empty;
    STORE_GET_AWARD_RES: RecruitState & { ob?: Reward[] };
  }
}
