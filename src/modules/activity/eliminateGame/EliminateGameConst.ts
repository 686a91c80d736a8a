import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { Cell } from './board.ts';

type FunctionId<Form> = FunctionOf<'EliminateGame', Form>;

/** Functions of the module `EliminateGame`. */
export const EliminateGameConst = {
  /** Clears the group of pieces: row, column and kind of each, "1,1,2;0,1,2". */
  ELIMINATE_REQ: 1 as FunctionId<(pos: string) => ServerRequest>,
  /** Claims the reward of a task. */
  ELIMINATE_TARGET_REQ: 3 as FunctionId<(task: number) => void>,
  /** Notice: a piece was tapped. */
  selectItem: 'selectItem' as NoticeId<[cell: Cell]>,
} as const;

/** The kinds of pieces. Only the first two have a jackpot. */
export const EliminateGameType = { HWJ: 1, XLJ: 2, LJ: 3 } as const;
export type EliminateGameType = (typeof EliminateGameType)[keyof typeof EliminateGameType];
