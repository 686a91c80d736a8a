import type { EliminateGameType } from './EliminateGameConst.ts';

/** A place of the board, and what stands there. Row 0 is the upper one. */
export interface Cell {
  readonly row: number;
  readonly col: number;
  readonly type: EliminateGameType;
}

/** Rows and columns of the board. */
export const boardSize = 3;

const steps = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

/** The pieces of one kind that touch, from the tapped one on: first up, then down, left and right, each way to its end. */
export function groupFrom(start: Cell, board: readonly Cell[]): Cell[] {
  const group: Cell[] = [];
  const visit = (cell: Cell) => {
    group.push(cell);
    for (const [down, right] of steps) {
      const next = board.find(({ row, col }) => row === cell.row + down && col === cell.col + right);
      if (next?.type === start.type && !group.includes(next)) visit(next);
    }
  };
  visit(board.find(({ row, col }) => row === start.row && col === start.col) ?? start);
  return group;
}

/** Cells as a request names them. */
export const posOf = (cells: readonly Cell[]): string =>
  cells.map(({ row, col, type }) => `${row},${col},${type}`).join(';');
