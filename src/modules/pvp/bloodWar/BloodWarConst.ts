import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `BloodWar`, as far as others call them. */
export const BloodWarConst = {
  CHALLENGE_FIGHT_REQ: 3 as FunctionId<(fight: { type: number; hids: string }) => void>,
  CHALLENGE_READ_REPORT_REQ: 9 as FunctionId<(read: { type: number; reportId: number }) => void>,
} as const;
