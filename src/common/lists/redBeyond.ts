/** What a horizontal list has to know for the red dots on its arrows. */
export interface RedData {
  /** Width of a row, and the gap between two. */
  readonly itemWidth: number;
  readonly itemGap: number;
  /** Rows that are seen at once. */
  readonly itmeNum: number;
}

/** Whether something with a red dot lies before the view, and whether something lies behind it. */
export function redBeyond(
  entries: readonly { readonly red?: unknown }[],
  position: number,
  { itemWidth, itemGap, itmeNum }: RedData,
): readonly [before: boolean, after: boolean] {
  const first = Math.max(0, Math.floor((position + itemGap) / (itemWidth + itemGap)));
  const isRed = (some: readonly { readonly red?: unknown }[]) => some.some(({ red }) => Boolean(red));
  return [isRed(entries.slice(0, first)), isRed(entries.slice(first + itmeNum))];
}
