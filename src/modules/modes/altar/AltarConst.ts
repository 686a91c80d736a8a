import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Altar`, as far as others call them. */
export const AltarConst = {
  ALTAR_FIGHT_REQ: 3 as FunctionId<(fight: { oid: number; hids: string }) => void>,
} as const;
