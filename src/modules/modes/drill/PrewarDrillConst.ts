import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `WarDrill`, as far as others call them. */
export const PrewarDrillConst = {
  DRILL_CHALLENGE_REQ: 8 as FunctionId<(fight: { bi: number; hids: string }) => void>,
} as const;
