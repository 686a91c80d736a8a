import type { Pair } from '#common/cells/pairs.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig, type AttributeRow } from './AttrConfig.ts';

/** The value of one attribute. */
export class AttrVo {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  /** How the value is written. */
  attrType: AttrType = AttrType.VAL;

  constructor(
    row: AttributeRow,
    public value = 0,
  ) {
    ({ id: this.id, name: this.name, icon: this.icon, desc: this.desc } = row);
  }
}

/** Attributes that the table does not know are left out. */
export const attrsOf = (pairs: readonly Readonly<Pair>[]): AttrVo[] =>
  pairs.flatMap(({ k, v }) => {
    const row = AttrConfig.getAttrDBData(k);
    return row ? [new AttrVo(row, Number(v))] : [];
  });

export const findAttr = (list: readonly AttrVo[] | undefined, id: number): AttrVo | undefined =>
  list?.find((attribute) => attribute.id === id);

/** Adds to the attribute of that id, which is appended if the list lacks it. */
export function addAttr(list: AttrVo[], pair: Readonly<Pair>): void {
  const known = findAttr(list, pair.k);
  if (known) known.value += Number(pair.v);
  else list.push(...attrsOf([pair]));
}

/** An attribute as bonds, exercises and ranks list it. */
export interface NamedValue {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly val: number;
}

export const namedValues = (pairs: readonly Readonly<Pair>[]): NamedValue[] =>
  attrsOf(pairs).map(({ id, name, icon, value }) => ({ id, name, icon, val: Math.trunc(value) }));
