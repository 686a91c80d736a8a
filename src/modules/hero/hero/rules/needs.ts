import { toPairList } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';

/** An item, and how many of it are needed. */
export interface Need {
  readonly id: number;
  readonly num: number;
}

/** A cell such as "31604:2;3:50000". */
export const needsOf = (cell: string | undefined): Need[] => toPairList(cell).map(({ k, v }) => ({ id: k, num: v }));

export const holds = ({ id, num }: Need): boolean => getItemCount(id) >= num;

/** The item that an advance or a star break costs. */
export const costOfStep = (step: { readonly costId: number; readonly costNum: number }): Need => ({
  id: step.costId,
  num: step.costNum,
});
