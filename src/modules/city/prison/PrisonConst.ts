import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Prison', Form>;
type Without = FunctionId<() => void>;
type OfRecord = FunctionId<(id: number) => void>;

/** Functions of the module `Prison`. */
export const PrisonConst = {
  JAIL_LOAD_REQ: 1 as Without,
  JAIL_RELEASE_REQ: 3 as OfRecord,
  JAIL_EXECUTE_REQ: 5 as OfRecord,
  /** 1 puts a captive to work, 0 ends it. */
  JAIL_CORVEE_REQ: 7 as FunctionId<(id: number, opr: 0 | 1) => void>,
  /** With `opr` 1 sets a ransom, `amount` of a resource; with 0 drops it. */
  JAIL_BLACKMAIL_REQ: 9 as FunctionId<(id: number, opr: 0 | 1, resource?: number, amount?: number) => void>,
  /** Asks the captor of a hero to let him go. */
  JAIL_PLEAD_REQ: 11 as FunctionId<(hero: number) => void>,
  /** With a `RedeemType`. */
  JAIL_REDEMPTION_REQ: 14 as FunctionId<(id: number, captor: number, type: number) => void>,
  JAIL_HEROENDDIE_REQ: 16 as FunctionId<(hero: number) => void>,
  /** Brings heroes back to life: "20001,20008,". */
  JAIL_HEROREVIVE_REQ: 18 as FunctionId<(heroes: string) => void>,
  openPrisonMainView: 20 as Without,
  closePrisonMainView: 21 as Without,
  /** The next execution order is due. */
  JAIL_REFEXECUTION_REQ: 22 as Without,
  /** From now on the next execution order is asked for when its time has come. */
  openTNCdTimer: 24 as Without,
  closeTNCdTimer: 25 as Without,
} as const;

/** How a hero is freed: for the ransom that his captor has set, or by force for a fixed price. */
export const RedeemType = { ORDINARY: 1, FORCE: 2 } as const;
export type RedeemType = (typeof RedeemType)[keyof typeof RedeemType];

export const CaptiveStatus = {
  /** On the way to the prison. */
  ESCORT: 1,
  CUSTODY: 2,
  /** The captive works for his captor. */
  CORVEE: 3,
  RELEASE: 4,
  ESCAPE: 5,
  EXECUTE: 6,
} as const;
export type CaptiveStatus = (typeof CaptiveStatus)[keyof typeof CaptiveStatus];
