import { splitMuilt as split } from '#boot/account/splitMuilt.ts';
import { product } from '../text/decimals.ts';

/** An id and an amount: one thing of a reward or a cost. */
export interface Pair {
  k: number;
  v: number;
}

/** Splits a cell at its separators, one level of lists for each: "1:100;2:50" at ";" and ":" gives `[['1', '100'], …]`. */
export const splitMuilt = split as {
  (cell: string, separator: string): string[];
  (cell: string, outer: string, inner: string): string[][];
  (cell: string, outer: string, middle: string, inner: string): string[][][];
};

/** "1:100"; with `comma` "1,100". */
export function toPair(cell: string, comma = false): Pair {
  const [k, v] = cell.split(comma ? ',' : ':');
  return { k: Number(k), v: Number(v) };
}

/** "1:100;2:50". An empty cell is an empty list. */
export const toPairList = (cell: string | undefined, comma = false): Pair[] =>
  (cell ?? '')
    .split(';')
    .filter((piece) => piece !== '')
    .map((piece) => toPair(piece, comma));

/** The same with other separators. Reads numbers from the start of their pieces, and keeps empty pieces. */
export const str2kv = (cell: string | undefined, outer = ';', inner = ':'): Pair[] =>
  cell ? cell.split(outer).map((piece) => str2kv1(piece, inner)) : [];

export function str2kv1(cell: string, separator = ':'): Pair {
  const [k = '', v = ''] = cell.split(separator);
  return { k: Number.parseFloat(k), v: Number.parseFloat(v) };
}

/** "1,3,7" as numbers. An empty cell is an empty list. */
export const toNumbers = (cell: string | number | undefined, separator = ','): number[] =>
  cell === undefined || cell === '' ? [] : String(cell).split(separator).map(Number);

type Pairs = readonly Readonly<Pair>[];

/** The amounts times `factor`, rounded down, or up if there is a third argument. What comes to nothing is left out. */
export function getXPairs<List extends Pairs | undefined>(
  list: List,
  factor: number,
  roundUp?: unknown,
): List | Pair[] {
  if (!list?.length) return list;
  const round = roundUp === undefined || roundUp === null ? Math.floor : Math.ceil;
  return list.map(({ k, v }) => ({ k, v: round(product(factor, v)) })).filter(({ v }) => v > 0);
}

/** One pair for each id, with the sum of its amounts, by ascending id. */
export function sumListItem(list: Pairs): Pair[] {
  const sums = new Map<number, number>();
  for (const { k, v } of list) sums.set(k, (sums.get(k) ?? 0) + v);
  return [...sums].sort(([a], [b]) => a - b).map(([k, v]) => ({ k, v }));
}

export const listToObject = (list: Pairs): Record<number, number> => Object.fromEntries(list.map(({ k, v }) => [k, v]));
