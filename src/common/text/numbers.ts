import { getCountSplitStr, getResourcesStr } from './amounts.ts';

/** One format for each kind of number, so that the same amount reads the same on every screen. */

/** What must be exact, such as prices, troops, power, experience and points: "5,000", "1,234,567". */
export const formatCount = (value: number): string => (value < 0 ? '-' : '') + getCountSplitStr(Math.abs(value));

/** What is owned or lies in a slot, where room is short: "5,000", "12.3K", "8.2M". */
export const formatStock = (value: number): string =>
  value < 10_000 ? formatCount(Math.ceil(value)) : getResourcesStr(value);

/** A share of 1, with two digits behind the point at most: 0.125 is "12.5%". */
export const formatPercent = (share: number): string => `${Number((share * 100).toFixed(2))}%`;
