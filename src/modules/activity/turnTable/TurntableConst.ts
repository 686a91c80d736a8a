import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'TurnTable', Form>;

/** Functions of the module `TurnTable`. */
export const TurntableConst = {
  /** Spins once or ten times. `showAction`: the wheel turns before the prizes show. */
  TURN_TABLE_LOTTERY_REQ: 1 as FunctionId<(times: number, showAction?: boolean) => void>,
} as const;
