import type { Part } from '../display/Part.ts';

/** Larger parts are grounds: they take taps to close something, or belong to a map. */
const largest = 0.4;

/** Whether a mouse over this part should show that a click does something. */
export function isClickable(part: Part, stageArea: number): boolean {
  let isInRow = false;
  for (let at: Part | undefined = part; at; at = at.parent) {
    if (at.width * at.height < largest * stageArea && at.clickable) return true;
    if (isInRow && at.rowsClickable) return true;
    isInRow ||= at.isRow;
  }
  return false;
}
