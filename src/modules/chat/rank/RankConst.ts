import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Rank`, as far as others call them. */
export const RankConst = {
  openRankMainView: 1 as FunctionId<() => void>,
} as const;
