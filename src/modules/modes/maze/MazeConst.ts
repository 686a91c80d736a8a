import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Maze', Form>;
type Without = FunctionId<() => void>;
type WithNumber = FunctionId<(number: number) => void>;

/** Functions of the module `Maze`. */
export const MazeConst = {
  MAZE_BUY_POINT_REQ: 1 as FunctionId<(batches: number) => void>,
  MAZE_MASTER_ATK_REQ: 2 as Without,
  MAZE_HERO_ATK_REQ: 3 as FunctionId<() => ServerRequest>,
  MAZE_START_FIGHT_REQ: 4 as FunctionId<(chapter: number) => ServerRequest>,
  /** With a skill of the lord. */
  MAZE_SKILL_USE_REQ: 5 as WithNumber,
  MAZE_SKILL_EXPIRE_REQ: 6 as WithNumber,
  /** Once or ten times. */
  MAZE_MASTER_UP_REQ: 7 as WithNumber,
  MAZE_HERO_UP_REQ: 8 as FunctionId<(hero: number, times: number) => void>,
  /** 1 takes the box, 0 lets it go. */
  MAZE_CLICK_REWARD_REQ: 9 as FunctionId<(take: 0 | 1) => ServerRequest>,
  MAZE_ENTER_REQ: 10 as Without,
  MAZE_LEAVE_REQ: 11 as Without,
  MAZE_STAGE_REWARD_REQ: 12 as WithNumber,
  MAZE_RANK_REWARD_REQ: 13 as WithNumber,
} as const;

/** Id of the maze's points as an item. */
export const mazePoints = 22;
