import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Boss`, as far as others call them. */
export const BossConst = {
  BOSS_FIGHT_BOSS_REQ: 10004 as FunctionId<(hids: string) => void>,
  /** Pays for skipping the wait. */
  BOSS_FIGHT_CD_REQ: 10006 as FunctionId<(hids: string) => void>,
  BOSS_FIGHT_MULTI_REQ: 10017 as FunctionId<(hids: string) => void>,
} as const;
