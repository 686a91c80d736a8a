import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'KingBattle', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `KingBattle`. */
export const KingBattleConst = {
  KINGBATTLE_EMBATTLE_REQ: 1 as FunctionId<(hids: string) => ServerRequest>,
  /** Gives a promise that resolves once the server has answered. */
  KINGBATTLE_LOAD_REQ: 2 as FunctionId<() => Promise<string>>,
  /** Looks for a rival. */
  KINGBATTLE_MATE_REQ: 3 as Without,
  KINGBATTLE_CHOICE_HERO_REQ: 4 as FunctionId<(hero: number, side: HeroPosType) => void>,
  KINGBATTLE_EXCEPTION_HANDLING_REQ: 5 as FunctionId<(kind: KINGBATTLE_EXP) => ServerRequest>,
  /** Claims the reward for so many duels. */
  KINGBATTLE_GETAWAED_REQ: 6 as FunctionId<(duels: number) => void>,
  /** The duels of the top lords. */
  KINGBATTLE_LOAD_REPORT_REQ: 7 as Without,
  KINGBATTLE_SHARE_REPORT_REQ: 8 as FunctionId<(report: number, channel: 1 | 2) => void>,
  KINGBATTLE_TAKE_SEGMENT_AWARD_REQ: 9 as FunctionId<(segment: number) => void>,
  KINGBATTLE_SHOP_BUY_REQ: 10 as FunctionId<(good: number, count?: number) => void>,
  KINGBATTLE_SHOP_REFRESH_REQ: 11 as Without,
} as const;

/** What goes another way than a duel should. */
export const KINGBATTLE_EXP = {
  /** Nobody was found in time. */
  MATCH_DETAY: 1,
  LEAVE_MATCH: 2,
  SELECT_HERO_DETAY: 3,
  LEAAVE_SELECT_HERO: 4,
} as const;
export type KINGBATTLE_EXP = (typeof KINGBATTLE_EXP)[keyof typeof KINGBATTLE_EXP];

/** Which of the pools: heroes for the front row, for the back row, or all. */
export const HeroPosType = { ALL: 0, FRONT: 1, BACK: 2 } as const;
export type HeroPosType = (typeof HeroPosType)[keyof typeof HeroPosType];

/** Who has taken a hero. */
export const KingBattleHeroState = { UNSEL: 0, MYSEL: 1, ENEMYSEL: 2 } as const;
export type KingBattleHeroState = (typeof KingBattleHeroState)[keyof typeof KingBattleHeroState];
