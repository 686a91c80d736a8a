import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Example`. */
export const ExampleConst = {
  EXAMPLE_BUY_REQ: 1 as FunctionId<(item: number, count: number) => void>,
  EXAMPLE_BUY_RES: 2,
} as const;
