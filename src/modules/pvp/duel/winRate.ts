import { cut, product, quotient } from '#common/text/decimals.ts';

/** "66.6%": cut, not rounded. */
export function winRateText(won: number, lost: number): string {
  const percent = won > 0 ? product(quotient(won, won + lost), 100) : 0;
  return `${Number.isInteger(percent) ? percent : cut(percent, 1)}%`;
}
