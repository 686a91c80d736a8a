import { getResourcesStr } from '#common/text/amounts.ts';
import type { ProgressBar } from '#engine/controls/ProgressBar.ts';

/** Fills a bar with so much of a whole, and writes both numbers on it: "12.5K/50K". */
export function showShare(
  bar: ProgressBar,
  value: number,
  most: number,
  format: (amount: number) => string = getResourcesStr,
): void {
  bar.maximum = most;
  bar.value = value;
  bar.label = `${format(value)}/${format(most)}`;
}
