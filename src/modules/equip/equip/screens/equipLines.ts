/*
 * Turns a piece's attributes into lines for the attribute list, each with the attribute's id and
 * its finished text.
 */
import { getAttrValStr } from '#common/text/attributes.ts';
import { App } from '#framework/App.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import type { AttrValue } from '../../attributes/AttrLabelView.ts';
import type { AttrLine } from '../../attributes/AttrLines.ts';
import type { EquipVo } from '../EquipVo.ts';

/**
 * Extras after the fourth are not shown.
 */
const mostExtras = 4;

/**
 * The text number sets the wording, 10502 for the base and 10503 for extras. What goes behind is
 * added after translation, so it must be finished markup.
 */
const lineOf = ({ attr, value, type }: AttrValue, text: number, behind = ''): AttrLine => [
  attr,
  App.tr(text, AttrConfig.getAttrName(attr), getAttrValStr(value, type)) + behind,
];

/** The base attribute, with markup behind it, and the extra ones. */
export const equipLines = ({ bav, aav }: EquipVo, behindBase = ''): AttrLine[] => [
  ...(bav ? [lineOf(bav, 10502, behindBase)] : []),
  ...aav.slice(0, mostExtras).map((extra) => lineOf(extra, 10503)),
];
