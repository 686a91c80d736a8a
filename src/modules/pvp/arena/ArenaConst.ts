import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Arena`, as far as others call them. */
export const ArenaConst = {
  ARENA_USE_ARENAITEM_REQ: 10 as FunctionId<(item: number, count: number) => void>,
} as const;
