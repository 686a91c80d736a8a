import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ConsumeRotate', Form>;

/** Functions of the module `ConsumeRotate`. */
export const ConsumeRotateConst = {
  /** Spins once or ten times. `showAction`: the wheel turns before the prizes show. */
  CONSUMEROTATEACT_LOTTERY_REQ: 1 as FunctionId<(count: number, showAction?: boolean) => void>,
} as const;
