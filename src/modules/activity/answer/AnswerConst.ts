import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Answer`, as far as others call them. */
export const AnswerConst = {
  /** Asks for a question to the lord himself. */
  ANSWER_PRINCIPAL_OPEN_REQ: 14 as FunctionId<() => void>,
  /** Gives that question up. */
  ANSWER_PRINCIPAL_CLOSE_REQ: 18 as FunctionId<() => void>,
  /** Claims the reward for the place in the last quiz. */
  ANSWER_GET_RANKAWARD_REQ: 22 as FunctionId<() => void>,
} as const;
