import { product, sum } from '#common/text/decimals.ts';

export interface ArmorRow {
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** What it gives as a material, before what it has gathered. */
  readonly exp: number | string;
  /** The slot that it fits. */
  readonly location: number;
  readonly attr: number;
  /** 2: the value is a share. */
  readonly attrtype: number;
  readonly value: number | string;
  readonly growvalue: number | string;
  readonly desc: string;
  readonly splitdrop?: number | string;
}

/** Active where `num` charts of one position have at least that quality and level. */
export interface ArmorSuitRow {
  readonly id: number;
  readonly quality: number;
  readonly lv: number;
  readonly num: number;
  /** "attribute,value;…" */
  readonly attr: string;
  /** "{0}" is the number of charts that count. */
  readonly desc: string;
}

export interface SuitState {
  readonly vo: ArmorSuitRow | undefined;
  readonly hasNum: number;
  readonly isTrue: boolean;
}

type Charts = readonly { readonly qua: number; readonly sl: number }[];

export const chartValue = (row: Pick<ArmorRow, 'value' | 'growvalue'> | undefined, level: number): number =>
  sum(Number(row?.value ?? 0), product(Number(row?.growvalue ?? 0), level));

/** The value by which charts are compared: differences below a hundredth don't count. */
export const comparedValue = (value: number): number => Math.trunc(Number(product(value, 100).toFixed(1)));

export const countForSuit = (charts: Charts, { quality, lv }: ArmorSuitRow): number =>
  charts.filter(({ qua, sl }) => qua >= quality && sl >= lv).length;

/** The last suit that the charts reach; if there is none, the first one as their aim. */
export function suitOf(charts: Charts, suits: readonly ArmorSuitRow[]): SuitState {
  const active = suits.findLast((suit) => countForSuit(charts, suit) >= suit.num);
  const vo = active ?? suits[0];
  return { vo, hasNum: vo ? countForSuit(charts, vo) : 0, isTrue: active !== undefined };
}
