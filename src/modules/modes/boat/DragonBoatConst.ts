import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { BoatraceBoat } from './map/BoatraceBoat.ts';
import type { Turn } from './messages.ts';

type FunctionId<Form> = FunctionOf<'Boat', Form>;
type Without = FunctionId<() => void>;
type WithNumber = FunctionId<(id: number) => void>;

/** Functions of the module `Boat`, and what its model tells. */
export const DragonBoatConst = {
  /** 1: for the race's own screen. */
  BOAT_LOAD_REQ: 1 as FunctionId<(forScreen?: 0 | 1) => void>,
  BOAT_LOAD_TEAM_REQ: 3 as Without,
  BOAT_CREATE_TEAM_REQ: 5 as Without,
  /** With the captain's id. */
  BOAT_JOIN_TEAM_REQ: 7 as WithNumber,
  BOAT_QUIT_TEAM_REQ: 9 as Without,
  /** With the id of the rower who has to go. */
  BOAT_KICK_OUT_TEAM_REQ: 11 as WithNumber,
  BOAT_START_GAME_REQ: 13 as Without,
  BOAT_TURN_REQ: 15 as FunctionId<(to: Turn) => void>,
  BOAT_RANDOM_SKILL_REQ: 17 as Without,
  /** On the boat of a crew. */
  BOAT_USE_SKILL_REQ: 19 as WithNumber,
  BOAT_RAWARD_REQ: 21 as Without,
  BOAT_LOAD_SERVER_RANK_REQ: 23 as Without,
  BOAT_LOAD_PERSONAL_RANK_REQ: 25 as Without,
  BOAT_QUIT_REQ: 27 as Without,

  /** The player has chosen whom his skill shall hit, or nobody. */
  SELECT_BOAT: 'SELECT_BOAT' as NoticeId<[boat?: BoatraceBoat | undefined]>,
} as const;
