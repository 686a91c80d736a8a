import { formatShare } from '#common/text/numbers.ts';
import type { ProgressBar } from '#engine/controls/ProgressBar.ts';

/** Fills a bar with `value` of `most`, and writes both numbers on it: "12.5K/50K". */
export function showShare(bar: ProgressBar, value: number, most: number): void {
  bar.maximum = most;
  bar.value = value;
  bar.label = formatShare(value, most);
}
