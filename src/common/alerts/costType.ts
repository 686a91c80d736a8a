import { ItemIds } from '#framework/ids/ItemIds.ts';

/** What a price is paid in. Only gold and coins can be asked about once and for all. */
export const costType = { GOLD: 1, COIN: 2, OTHER: 3 } as const;
export type costType = (typeof costType)[keyof typeof costType];

/** The kind of a price that is given as an item. */
export function itemIdParseCostTp(item: number): costType {
  if (item === ItemIds.GOLD) return costType.GOLD;
  return item === ItemIds.COIN ? costType.COIN : costType.OTHER;
}

/**
 * A question before something is done, with its price if it has one. `askFirst` and `askPrice` make the usual ones. The view
 * `CommonAlert` shows it; `openCommonCostView` of the player's controller first looks whether it has to be asked at all.
 */
export interface CostRequest {
  /** With markup. */
  readonly content: string;
  readonly handler?: (() => unknown) | undefined;
  readonly cost?: number | undefined;
  /** Absent: gold. */
  readonly costTp?: costType | undefined;
  /** The item or resource that is paid with, where it is neither gold nor coins. It is asked about like gold. */
  readonly item?: number | undefined;
  /** Offers not to ask again for this kind of price. */
  readonly isShowCheckBox?: boolean | undefined;
  readonly cbHandler?: (() => unknown) | undefined;
  readonly title?: string | undefined;
  readonly btnStr?: string | undefined;
  readonly btnLeft?: string | undefined;
  /** What the left button does; then it is no mere "Cancel". */
  readonly qianghua?: (() => unknown) | undefined;
  /** Called when the player goes on to buy gold. */
  readonly closeHandler?: (() => unknown) | undefined;
  readonly dlgHeight?: number | undefined;
  readonly labelTop?: number | undefined;
}

/** For a price that a table gives as an item: who pays it is checked for that very thing. */
export function paidIn(item: number): Pick<CostRequest, 'costTp' | 'item'> {
  const costTp = itemIdParseCostTp(item);
  return costTp === costType.OTHER ? { item } : { costTp };
}
