import { AttrType } from '#framework/ids/AttrType.ts';
import { type AttrVo, attrsOf } from './AttrVo.ts';

/** An attribute's value that knows how it is written. Nothing for an attribute that the table lacks. */
export function typedAttr(id: number, value: number, type: number = AttrType.VAL): AttrVo | undefined {
  const [attribute] = attrsOf([{ k: id, v: value }]);
  if (attribute) attribute.attrType = Number(type) as AttrType;
  return attribute;
}
