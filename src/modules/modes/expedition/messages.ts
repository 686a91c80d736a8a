import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { Foe } from './formation.ts';

/** The stage at which the lord stands. */
export interface ExpediteVo {
  cid: number;
  /** Who holds it. With `isNpc` 1, `id` is a group of monsters. */
  info: { isNpc: number; id: number; icon: number; wid: number; name: string; vipLv: number };
  /** His heroes by their positions. */
  h: Record<number, Foe>;
}

/** What has changed in the expedition; what is left out stays as it was. */
export interface ExpeditionState {
  /** 1: all stages are won. */
  ip?: number;
  /** Resets that are used. */
  rb?: number;
  /** The last line-up: heroes by position. */
  arr?: Record<number, number>;
  /** The stage. */
  c?: ExpediteVo;
  /** Refreshes of the shop. */
  rf?: number;
  /** By hero: the share of his troops that is left, 1 for all. */
  b?: Record<string, number>;
  rpt?: ReportRecord[];
  /** The wares, and how often each was bought. */
  item?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    EXPEDITE_LOAD_REQ: Empty;
    EXPEDITE_LOAD_RES: ExpeditionState;
    EXPEDITE_CHALLENGE_REQ: { hids: string };
    /** `rep` is played; the first report of `rpt` is that of this fight. */
    EXPEDITE_CHALLENGE_RES: ExpeditionState & { rep: BattleReport; ob?: Reward[] };
    EXPEDITE_REBEGIN_REQ: Empty;
    EXPEDITE_REBEGIN_RES: ExpeditionState;
    /** `c`: how many reports the client holds. */
    EXPEDITE_REPORT_REQ: { c: number };
    EXPEDITE_REPORT_RES: { rpt?: ReportRecord[] };
    EXPEDITE_BUY_REQ: { id: number };
    /** Only the wares that have changed. */
    EXPEDITE_BUY_RES: { item?: Reward[]; ob?: Reward[] };
    EXPEDITE_REFRESH_REQ: Empty;
    EXPEDITE_REFRESH_RES: ExpeditionState;
    /** A chat channel and a report. */
    EXPEDITE_SHARE_REQ: { cid: 1 | 2; mid: number };
    EXPEDITE_SHARE_RES: Empty;
    EXPEDITE_UP_PUSH: ExpeditionState;
  }
}
