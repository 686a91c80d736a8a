import { getAttrValStr } from '#common/text/attributes.ts';
import { readable } from '#common/text/templates.ts';
import { App } from '#framework/App.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { AttrPlateValue } from '../attributes/AttrPlates.ts';
import type { AttrVo } from '../attributes/AttrVo.ts';
import type { IconLine } from '../attributes/FeatherAttrView.ts';
import type { FeatherVo } from './records/FeatherVo.ts';
import type { SoulVo } from './records/SoulVo.ts';

const written = ({ value, attrType }: AttrVo): string => getAttrValStr(value, attrType);

export const attributeLines = ({ attrs }: FeatherVo): IconLine[] =>
  attrs.map((attribute) => ({
    img: attribute.icon,
    lab: App.tr(20738, attribute.name, written(attribute)),
    height: 28,
  }));

/** For the hall: what is added and what is multiplied stand in one line. */
export function attributePlates({ attrs }: FeatherVo): AttrPlateValue[] {
  const values = new Map<number, string>();
  for (const attribute of attrs) {
    const { id, attrType } = attribute;
    const before = values.get(id);
    const value = (attrType === AttrType.PERCENT ? '+' : '') + written(attribute);
    values.set(id, before ? `${before} ${value}` : value);
  }
  return [...values];
}

export const skillText = (wing: FeatherVo) => readable(wing.getSkillDesc() || App.tr(20744));

/** Letters up to which level and name are filled with blanks, so that the attributes stand below each other. */
const nameRoom = 17;

export function soulLine({ sl, name, icon, attr }: SoulVo): IconLine {
  const filler = '  '.repeat(Math.max(0, nameRoom - `${sl}${name}`.length));
  return { img: icon, lab: App.tr(20739, sl, name, filler, attr?.name ?? '', attr ? written(attr) : ''), height: 28 };
}

/** The markup of a soul's attribute, with what it would gain. */
export const soulAttribute = ({ attr }: SoulVo, gain = ''): string =>
  attr ? App.tr(20723, attr.name, written(attr), gain) : '';
