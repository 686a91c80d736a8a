import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Rank', Form>;

/** Functions of the module `Rank`. */
export const RankConst = {
  openRankMainView: 1 as FunctionId<() => void>,
  closeRankMainView: 2 as FunctionId<() => void>,
  /** Every rank screen calls it when it closes: one list is held for all of them. */
  clearRankInfo: 3 as FunctionId<() => void>,
  /** Asks for the next page of a type of `RankIds`, if there is one. A page has 20 rows unless told otherwise. */
  RANK_LOOK_REQ: 4 as FunctionId<(type: number, size?: number, isRepeated?: boolean, event?: number) => void>,
} as const;
