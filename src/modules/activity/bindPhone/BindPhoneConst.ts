import type { AccountFlags } from '#boot/client.ts';
import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'BindPhone', Form>;

/** Functions of the module `BindPhone`. */
export const BindPhoneConst = {
  /** With the flags of the account, which the account server keeps. */
  SHR_VL_GET_MOBILE_AWARD_REQ: 1 as FunctionId<(flags: AccountFlags) => void>,
} as const;
