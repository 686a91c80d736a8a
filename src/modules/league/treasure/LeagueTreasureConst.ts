import type { FunctionId } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

/** Functions of the module `LeagueTreasure`, as far as others call them. */
export const LeagueTreasureConst = {
  LOAD_TREASURE_LIST_REQ: 1 as FunctionId<() => void>,
  /** 0 is free, 1 is paid, 2 comes by itself: then it goes out once a second at most, and gives nothing when it was put off. */
  TREASURE_REFRESH_REQ: 17 as FunctionId<(type: 0 | 1 | 2) => ServerRequest | undefined>,
} as const;
