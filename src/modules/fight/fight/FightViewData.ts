import type { BattleReport } from './messages.ts';

/** What a battle needs of the campaign's post (`PostVo`) at which it is fought. */
export interface FightPost {
  readonly id: number;
  /** 0: it has not been won yet. */
  readonly b?: number;
  /** Ids of dialogue lines, separated by ";": at the start, and when the enemy at the position `dead` has fallen. */
  readonly opening?: string;
  readonly ending?: string;
  readonly dead?: number;
  /** A hero who is revealed at the start. */
  readonly heroShow?: number;
}

/** One battle that is to be played. */
export interface FightViewData {
  /** Absent in test mode, where the scene fetches its reports itself. */
  readonly rpt?: BattleReport;
  /** Battle time between the decision and the end, in ms. */
  readonly closeDelay: number;
  readonly completeFunc?: () => unknown;
  /** The viewer is the defender. */
  readonly isDefer?: boolean;
  /** The battle can't be skipped. */
  readonly isNoJump?: boolean;
  readonly postVo?: FightPost;
  readonly isTest?: boolean;
}
