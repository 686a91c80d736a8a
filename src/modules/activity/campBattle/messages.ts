import type { RankPage } from '#modules/chat/rank/messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** A general who stands in the world. */
export interface CampBoss {
  readonly id: number;
  /** His row of `camp_boss`. */
  readonly rTid: number;
  /** His troops, and how many he had. */
  readonly trp: number;
  readonly ztrp: number;
  readonly x: number;
  readonly y: number;
}

export interface CampBattleBody extends EventBody {
  /** The goals whose rewards were claimed. */
  aw?: readonly (number | string)[];
  /** The lord's camp, 1 to 3; 0 for none. */
  camp?: number;
  /** Vanguards that he has beaten, and fights against generals. */
  kn?: number;
  kcn?: number;
  /** The three parts of his score. */
  cigl?: number;
  bigl?: number;
  eigl?: number;
  /** Set once the reward for his place was claimed. */
  pt?: number;
  /** Bosses that have changed; one without troops has fallen. */
  boss?: readonly CampBoss[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CAMPCONFRONTATIONACT_JOINCAMP_REQ: { type: number };
    /** Also comes unasked, when a leader of the alliance has chosen. */
    CAMPCONFRONTATIONACT_JOINCAMP_RES: CampBattleBody;
    CAMPCONFRONTATIONACT_MISSION_GET_REQ: { tid: number };
    CAMPCONFRONTATIONACT_MISSION_GET_RES: CampBattleBody;
    /** `type` is the camp. */
    CAMPCONFRONTATIONACT_LOOK_RANK_REQ: { type: number; currPage: number; size: number };
    CAMPCONFRONTATIONACT_LOOK_RANK_RES: RankPage;
    CAMPCONFRONTATIONACT_SHARECAMP_REQ: Empty;
    CAMPCONFRONTATIONACT_SHARECAMP_RES: Empty;
    CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ: Empty;
    CAMPCONFRONTATIONACT_PERSONRANK_AWARD_RES: CampBattleBody;
  }
}
