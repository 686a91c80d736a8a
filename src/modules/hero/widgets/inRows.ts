const length = 4;

/** Cuts a list into rows of four; the last may be shorter. */
export const inRows = <Cell>(cells: readonly Cell[]): Cell[][] =>
  Array.from({ length: Math.ceil(cells.length / length) }, (_, row) => cells.slice(row * length, (row + 1) * length));
