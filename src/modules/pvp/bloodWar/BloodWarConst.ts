import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'BloodWar', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `BloodWar`. */
export const BloodWarConst = {
  /** Gives a promise that resolves once the server has answered. */
  CHALLENGE_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  /** Begins a run through a chapter. */
  CHALLENGE_CHOOSE_REQ: 2 as FunctionId<(chapter: number) => void>,
  /** `type` is a `FightKind`. */
  CHALLENGE_FIGHT_REQ: 3 as FunctionId<(fight: { type: number; hids: string }) => void>,
  /** Buys a bonus with the stars of the run. */
  CHALLENGE_SHOP_BUY_REQ: 5 as FunctionId<(bonus: number) => void>,
  CHALLENGE_SWEEP_REQ: 7 as Without,
  /** Type 1 marks one report as read. */
  CHALLENGE_READ_REPORT_REQ: 9 as FunctionId<(read: { type: number; reportId: number }) => void>,
  CHALLENGE_SHARE_REPORT_REQ: 11 as FunctionId<(report: number, channel: 1 | 2) => void>,
  /** Marks all reports as read. */
  readAllReports: 13 as Without,
} as const;

/** How hard a fight of a stage is. Each kind has a line-up of its own. */
export const FightKind = { easy: 1, medium: 2, hard: 3, boss: 4 } as const;
export type FightKind = (typeof FightKind)[keyof typeof FightKind];
