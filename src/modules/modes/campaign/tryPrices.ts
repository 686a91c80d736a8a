/** Rows of a try's number and its price in coins. */
export type TryPrices = readonly (readonly number[])[];

/** From "1,20;2,40". */
export const tryPricesOf = (setting: string): TryPrices => setting.split(';').map((row) => row.split(',').map(Number));

/** Tries count from 1. The last price holds for all further ones. */
export const priceOfTry = (prices: TryPrices, n: number): number =>
  (n >= prices.length ? prices.at(-1) : prices.find(([number]) => number === n))?.[1] ?? 0;

/** Price of `count` more tries at a post where `bought` were bought before. */
export const priceOfTries = (priceOf: (n: number) => number, bought: number, count: number): number =>
  Array.from({ length: count }, (_, at) => priceOf(bought + at + 1)).reduce((sum, price) => sum + price, 0);
