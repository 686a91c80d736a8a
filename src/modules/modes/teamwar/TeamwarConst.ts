import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Teamwar`, as far as others call them. */
export const TeamwarConst = {
  TEAMWAR_ARRANGE_REQ: 10010 as FunctionId<(hids: string) => void>,
  /** Fetches a fight and plays it. */
  TEAMWAR_REPORT_DETAIL_REQ: 10020 as FunctionId<(fight: number | string, fromShare: boolean) => void>,
  TEAMWAR_JOIN_REQ: 10016 as FunctionId<(chapter: number, room: number) => void>,
} as const;

/** Lists of fights that have rows of their own. */
export const TeamType = { teamwar: 1 } as const;
export type TeamType = (typeof TeamType)[keyof typeof TeamType];
