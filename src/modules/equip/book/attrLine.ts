import { App } from '#framework/App.ts';
import type { AttrVo } from '../attributes/AttrVo.ts';
import type { IconLine } from '../attributes/FeatherAttrView.ts';
import { BookUtil } from './BookUtil.ts';

/** "Attack: 1.2%" with the attribute's icon. */
export const attrLine = ({
  icon,
  name,
  value,
  attrType,
}: Pick<AttrVo, 'icon' | 'name' | 'value' | 'attrType'>): IconLine => ({
  img: icon,
  lab: App.tr(10023, `${name}:`, BookUtil.getBookAttrValStr(value, attrType)),
  height: 32,
});
