import { getCountSplitStr, getResourcesStr } from './amounts.ts';

/** One format for each kind of number, so that the same amount reads the same on every screen. */

/** What must be exact, such as prices and what one has beside them, troops, power and points: "5,000", "1,234,567". */
export const formatCount = (value: number): string => (value < 0 ? '-' : '') + getCountSplitStr(Math.abs(value));

/** What is owned or lies in a slot, where room is short: "5,000", "12.3K", "8.2M". */
export const formatStock = (value: number): string =>
  value < 10_000 ? formatCount(Math.ceil(value)) : getResourcesStr(value);

/** Where there is room for six digits, as for gold and in sentences: "999,999", then "1M". */
export const formatPurse = (amount: number): string => (amount < 1_000_000 ? formatCount(amount) : formatStock(amount));

/** "Lv. 7", where room is short. In sentences the text itself says "level {0}". */
export const formatLevel = (level: number | string): string => `Lv. ${level}`;

/** Places, levels or amounts from one to the other: "4–10". */
export const formatRange = (from: number, to = from): string =>
  from === to ? formatCount(from) : `${formatCount(from)}–${formatCount(to)}`;

/** How much of a goal is reached: "3/10", "12.3K/50K", never more than all of it. */
export const formatShare = (reached: number, goal: number): string =>
  `${formatStock(Math.min(reached, goal))}/${formatStock(goal)}`;

/** How many of a thing: "×3". */
export const formatTimes = (amount: number): string => `×${formatStock(amount)}`;

/** Behind a deed that is done once or several times: "Play", "Play ×10". */
export const formatRuns = (times: number): string => (times > 1 ? ` ${formatTimes(times)}` : '');

/** A share of 1, with two digits behind the point at most: 0.125 is "12.5%". */
export const formatPercent = (share: number): string => `${Number((share * 100).toFixed(2))}%`;
