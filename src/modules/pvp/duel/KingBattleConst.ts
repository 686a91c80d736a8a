import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `KingBattle`, as far as others call them. */
export const KingBattleConst = {
  KINGBATTLE_EMBATTLE_REQ: 1 as FunctionId<(hids: string) => void>,
} as const;
