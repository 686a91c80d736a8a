/*
 * Holds the attribute table and answers lookups by id. `initConfig` has to run before the lookups
 * find anything; until then they give their fallbacks. The list for hero details is worked out on
 * first demand and kept until the table is loaded again.
 */
import type { Pair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import { attributeKeys } from '#framework/ids/AttrIds.ts';
import type { Tables } from '#framework/start/content.ts';

export interface AttributeRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly staricon: string;
  readonly desc: string;
  /** 1: listed among the attributes of a hero. */
  readonly show: number | string;
}

export type AttributeValues = Readonly<Partial<Record<keyof typeof attributeKeys, number>>>;

/** What heroes, gear and traps are measured by. */
export class AttrConfig {
  static base: Rows<AttributeRow> = {};
  /**
   * Undefined means not worked out yet, which differs from an empty list.
   */
  static showAttrs: readonly number[] | undefined;

  static initConfig(tables: Tables): void {
    AttrConfig.base = rowsOf(tables, 'attribute_base');
    // Without this reset, `getAttrIds` would go on returning ids from the former table.
    AttrConfig.showAttrs = undefined;
  }

  static getBase = (): Rows<AttributeRow> => AttrConfig.base;
  static getAttrDBData = (id: number): AttributeRow | undefined => AttrConfig.base[id];
  static getAttrName = (id: number): string => AttrConfig.base[id]?.name ?? '';
  static getAttrIcon = (id: number): string => AttrConfig.base[id]?.icon ?? '';
  static getAttrStarSoulIcon = (id: number): string => AttrConfig.base[id]?.staricon ?? '';

  /** Attributes that the details of a hero list. */
  static getAttrIds(): readonly number[] {
    // `??=` filters and sorts once; later calls return the same array. `Number` lets a cell of "1"
    // count like 1.
    AttrConfig.showAttrs ??= Object.values(AttrConfig.base)
      .filter(({ show }) => Number(show) === 1)
      .map(({ id }) => id)
      .sort((a, b) => a - b);
    return AttrConfig.showAttrs;
  }

  /** What a record with short keys gives. */
  static parseAttr = (values: AttributeValues): Pair[] =>
    (Object.keys(attributeKeys) as (keyof typeof attributeKeys)[]).flatMap((key) => {
      // Missing, zero and negative values give no pair. The pairs follow the order of
      // `attributeKeys`, not that of the record.
      const v = values[key] ?? 0;
      return v > 0 ? [{ k: attributeKeys[key], v }] : [];
    });
}
