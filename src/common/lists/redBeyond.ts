/** What a horizontal list has to know for the red dots on its arrows. */
export interface RedData {
  /** Width of a row, and the gap between two. */
  readonly itemWidth: number;
  readonly itemGap: number;
  /** Rows that are seen at once. */
  readonly itmeNum: number;
}

/** An entry that may have a red dot, and its place in the list. */
interface Marked {
  readonly red?: unknown;
  readonly index?: number;
}

/** Whether something with a red dot lies before the view, and whether something lies behind it. */
export function redBeyond(
  entries: readonly Marked[],
  position: number,
  { itemWidth, itemGap, itmeNum }: RedData,
): readonly [before: boolean, after: boolean] {
  const first = Math.max(0, Math.floor((position + itemGap) / (itemWidth + itemGap)));
  const last = Math.min(first + itmeNum - 1, entries.at(-1)?.index ?? 0);
  const isRed = (isBeyond: (index: number) => boolean) =>
    entries.some(({ red, index = 0 }) => Boolean(red) && isBeyond(index));
  return [isRed((index) => index < first), isRed((index) => index > last)];
}
