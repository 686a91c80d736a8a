import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'LeagueTreasure', Form>;
type OfTreasure = FunctionId<(tsid: number) => void>;

/** Functions of the module `LeagueTreasure`. */
export const LeagueTreasureConst = {
  /** The offer, and how often the player may still dig. */
  LOAD_TREASURE_LIST_REQ: 1 as FunctionId<() => void>,
  /** The player's own treasures. */
  LOAD_TREASURE_MINE_REQ: 3 as FunctionId<() => void>,
  /** Treasures of others: those that he helps with, and those that wait for help. */
  LOAD_TREASURE_HELP_REQ: 5 as FunctionId<(page: number) => void>,
  /** 0 is free, 1 is paid. */
  TREASURE_DIG_REQ: 7 as FunctionId<(type: 0 | 1, tsid: number) => void>,
  TREASURE_ASKHELP_REQ: 9 as OfTreasure,
  TREASURE_TAKE_REQ: 11 as OfTreasure,
  TREASURE_HELP_REQ: 13 as OfTreasure,
  TREASURE_SPEEDUP_REQ: 15 as OfTreasure,
  /** 0 is free, 1 is paid, 2 comes by itself: then it goes out once a second at most, and gives nothing when it was put off. */
  TREASURE_REFRESH_REQ: 17 as FunctionId<(type: 0 | 1 | 2) => ServerRequest | undefined>,
} as const;
