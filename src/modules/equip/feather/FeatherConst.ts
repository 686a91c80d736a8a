import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { Wearing } from './messages.ts';

type FunctionId<Form> = FunctionOf<'Feather', Form>;

/** Functions of the module `Feather`. */
export const FeatherConst = {
  FEATHER_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  /** Asks for the fragments that have grown. */
  FEATHER_GENERATE_REQ: 3 as FunctionId<() => void>,
  FEATHER_BUY_REQ: 5 as FunctionId<(isLow: boolean, count: number) => ServerRequest>,
  /** Identifies one fragment, or up to ten. */
  FEATHER_IDENTIFY_REQ: 7 as FunctionId<(isOne: boolean) => void>,
  /** `kind` says what is taken off. `successText` is the id of the toast for what is put on. */
  FEATHER_WEAR_REQ: 9 as FunctionId<(body: Wearing, kind?: FeatherItemType | 0, successText?: number) => void>,
  /** Takes wings apart: their uids, each followed by ";". */
  FEATHER_RESLOVED_REQ: 11 as FunctionId<(uids: string) => void>,
  FEATHER_SOUL_UPGRADE_REQ: 13 as FunctionId<(uid: string, items: string, souls: string) => void>,
  FEATHER_SHARE_REQ: 15 as FunctionId<(uid: string, channel: number) => void>,
} as const;

export const FeatherItemType = { Feather: 1, Soul: 2 } as const;
export type FeatherItemType = (typeof FeatherItemType)[keyof typeof FeatherItemType];

/** Why details are shown: to choose the thing, from the depot or a socket, for a look, or as somebody else's. */
export const FeatherShowType = { operate: 1, operateJump: 2, see: 3, shared: 4 } as const;
export type FeatherShowType = (typeof FeatherShowType)[keyof typeof FeatherShowType];

/** The best first, with worn ones in front or at the back; or the weakest first. */
export const FeatherSortType = { w_up: 1, w_back: 2, Enhanced: 3 } as const;
export type FeatherSortType = (typeof FeatherSortType)[keyof typeof FeatherSortType];

export const FeatherBuyType = { low: 1, high: 2 } as const;
export type FeatherBuyType = (typeof FeatherBuyType)[keyof typeof FeatherBuyType];
