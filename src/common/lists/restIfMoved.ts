import type { Part } from '#engine/display/Part.ts';
import { letRest } from '#engine/input/rest.ts';

/**
 * For lists that a reply or news has filled anew, with buttons in their rows: if another entry stands now where one stood
 * `before`, a finger may be on its way to that one, and `part` takes no tap for a moment.
 *
 *     restIfMoved(this.list, before, this.list.listData, ({ id }) => id);
 */
export function restIfMoved<Entry>(
  part: Part,
  before: readonly Entry[],
  now: readonly Entry[],
  keyOf: (entry: Entry) => unknown,
): void {
  if (now.length < before.length || before.some((entry, at) => keyOf(entry) !== keyOf(now[at] as Entry))) letRest(part);
}
