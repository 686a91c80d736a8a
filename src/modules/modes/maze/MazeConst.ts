import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Maze`, as far as others call them. */
export const MazeConst = {
  MAZE_BUY_POINT_REQ: 1 as FunctionId<(batches: number) => void>,
} as const;
