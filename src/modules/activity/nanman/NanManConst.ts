import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Nanman', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `Nanman`. */
export const NanManConst = {
  TRIBES_MISSION_FINISH_REQ: 1 as FunctionId<(mission: number) => void>,
  TRIBES_SHOP_BUY_REQ: 3 as FunctionId<(good: number) => void>,
  /** Claims the reward for the lord's own place. */
  TRIBES_GET_RANK_REQ: 5 as Without,
  TRIBES_LEAGUE_RANK_REQ: 7 as Without,
} as const;

export const NanmanRankType = { Person: 1, League: 2 } as const;
export type NanmanRankType = (typeof NanmanRankType)[keyof typeof NanmanRankType];
