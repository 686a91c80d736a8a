import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Feather`, as far as others call them. */
export const FeatherConst = {
  /** Asks for the feathers that have fallen. */
  FEATHER_GENERATE_REQ: 3 as FunctionId<() => void>,
} as const;
