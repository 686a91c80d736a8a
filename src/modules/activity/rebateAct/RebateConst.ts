import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'RebateAct', Form>;

/** Functions of the module `RebateAct`. */
export const RebateConst = {
  REBATEACT_BUYPACKET_REQ: 1 as FunctionId<(packet: number) => void>,
  /** Claims what a packet gives back. */
  REBATEACT_GETREBATE_REQ: 3 as FunctionId<(packet: number) => void>,
} as const;
