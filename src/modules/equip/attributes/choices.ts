import type { ChoiceValue } from '#common/choosing/choiceRow.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig } from './AttrConfig.ts';
import type { AttrVo } from './AttrVo.ts';

/** What gear gives, in the rows in which it is chosen. */

export const attrChoice = (id: number, value: number, type?: AttrType): ChoiceValue => [
  AttrConfig.getAttrIcon(id),
  getAttrValStr(value, type),
];

export const attrChoices = (attributes: readonly AttrVo[]): ChoiceValue[] =>
  attributes.map(({ id, value, attrType }) => attrChoice(id, value, attrType));

/** How much more or less power it has than what is worn there. */
export function powerChange(score: number, worn = 0): { readonly note: string; readonly mood: 'good' | 'bad' } {
  const more = Math.round(score - worn);
  const [change, mood] =
    more < 0 ? ([`−${formatCount(-more)}`, 'bad'] as const) : ([`+${formatCount(more)}`, 'good'] as const);
  return { note: App.tr('战力{0}', change), mood };
}
