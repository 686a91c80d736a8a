import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Giftrecharge`. */
export const GiftrechargeConst = { CDKEY_GETAWARD_REQ: 100_001 as FunctionId<(code: string) => void> } as const;
