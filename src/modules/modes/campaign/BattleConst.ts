import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Battle`, as far as others call them. */
export const BattleConst = {
  /** Without heroes the server chooses the line-up. */
  DRAGON_FIGHT_REQ: 3 as FunctionId<(post: number, hids: string | undefined, isForced?: 1) => void>,
} as const;
