import { toPairList } from '#common/cells/pairs.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { filled } from '#common/text/templates.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig } from './AttrConfig.ts';
import type { AttrLine } from './AttrLines.ts';

/** An attribute as regalia and devices give it. */
export interface GearAttr {
  readonly attrId: number;
  readonly value: number;
  readonly type: AttrType;
}

export const attrTypeOf = (type: number | string): AttrType =>
  Number(type) === AttrType.VAL ? AttrType.VAL : AttrType.PERCENT;

/** Points of power for one of each attribute: for plain values, and for shares. */
interface AttrRatios {
  readonly valueRatio: ReadonlyMap<number, number>;
  readonly percentRatio: ReadonlyMap<number, number>;
}

/** From cells such as "1,0.5;2,3". */
export function attrRatios(valueRatio: string, percentRatio: string): AttrRatios {
  const read = (cell: string) => new Map(toPairList(cell, true).map(({ k, v }) => [k, v]));
  return { valueRatio: read(valueRatio), percentRatio: read(percentRatio) };
}

/** Not rounded, like all that is added up from it. `formatScore` writes it. */
export const attrScore = ({ attrId, value, type }: GearAttr, ratios: AttrRatios): number =>
  value * ((type === AttrType.VAL ? ratios.valueRatio : ratios.percentRatio).get(attrId) ?? 0);

/** Twelve digits at most: a sum of fractions would end in a tail such as 0.30000000000000004. */
export const formatScore = (score: number): string => formatCount(Number(score.toPrecision(12)));

/** What the attributes of one type add up to, by their ids. */
export function sumAttrs(attributes: readonly GearAttr[], type: number): Record<number, number> {
  const sums: Record<number, number> = {};
  for (const each of attributes) if (each.type === type) sums[each.attrId] = (sums[each.attrId] ?? 0) + each.value;
  return sums;
}

/** For `AttrLines`. The template takes the name and the value; each line may have one of its own. */
export const writtenAttrs = (
  attributes: readonly GearAttr[],
  template: string | ((at: number) => string),
): AttrLine[] =>
  attributes.map(({ attrId, value, type }, at) => [
    attrId,
    filled(typeof template === 'string' ? template : template(at), [
      AttrConfig.getAttrName(attrId),
      getAttrValStr(value, type),
    ]),
  ]);
