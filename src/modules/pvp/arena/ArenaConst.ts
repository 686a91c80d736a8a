import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Arena`, as far as others call them. */
export const ArenaConst = {
  ARENA_USE_ARENAITEM_REQ: 10 as FunctionId<(item: number, count: number) => void>,
  ARENA_SET_BATTLEARRAY_REQ: 1 as FunctionId<(hids: string) => void>,
  ARENA_FIGHT_REQ: 5 as FunctionId<(rank: number, rival: number, hids: string) => void>,
} as const;
