import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Teamwar`, as far as others call them. */
export const TeamwarConst = {
  TEAMWAR_ARRANGE_REQ: 10010 as FunctionId<(hids: string) => void>,
} as const;
