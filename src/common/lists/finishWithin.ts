import type { Group } from '#engine/display/Group.ts';

/** Offered by rows that hold a list of their own; they pass it on to that list. */
export interface Nesting {
  scrollerFinish(): void;
}

/** Ends what still scrolls within the rows of a group. */
export function finishWithin(rows: Group): void {
  for (const row of rows.children) (row as Partial<Nesting>).scrollerFinish?.();
}
