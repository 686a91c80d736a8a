import { toPairList } from '#common/cells/pairs.ts';
import { product, quotient, sum } from '#common/text/decimals.ts';

/** The chance of a strengthening. The local server rolls by the same figures that the panel shows. */
export interface Odds {
  /** Without aid items, 1 at most. */
  readonly base: number;
  /** What each aid item adds. */
  readonly step: number;
}

export const oddsOf = (ofTable: number, vipBonus: number, step: number): Odds => ({
  base: Math.min(1, product(ofTable, sum(1, vipBonus))),
  step,
});

export const percentWith = ({ base, step }: Odds, aids: number): number =>
  Math.min(100, Math.floor(product(100, sum(base, product(aids, step)))));

/** More aid items would be spent for nothing. */
export const mostAids = ({ base, step }: Odds): number => (step > 0 ? Math.ceil(quotient(sum(1, -base), step)) : 0);

/** Score weights by attribute, for plain values and for shares. */
export interface Weights {
  readonly vRadio: Readonly<Record<number, number>>;
  readonly pRadio: Readonly<Record<number, number>>;
}

/** The score of a book with these values, in the order of its `attrtypes`. */
export const scoreOf = (attrtypes: string, values: readonly number[], { vRadio, pRadio }: Weights): number =>
  sum(
    ...toPairList(attrtypes, true).map(({ k, v }, at) => product((v === 1 ? vRadio : pRadio)[k] ?? 0, values[at] ?? 0)),
  );
