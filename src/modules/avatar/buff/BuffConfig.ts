import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import type { Tables } from '#framework/start/content.ts';

export interface BuffRow {
  readonly id: number;
  /** With ";". */
  readonly effectid: string | number;
  /** "0,50011": the second is the buff under which the server keeps the time of the whole family, 0 for this one. */
  readonly overid: string | number;
  readonly name: string;
  readonly desc: string;
  readonly icon: string;
  readonly quality: number;
  /** Seconds. */
  readonly time: number;
}

export interface BuffEffectRow {
  /** `EffectTypeIds`. */
  readonly effecttype: number;
  /** What it is about: an attribute, a kind of troops. Absent or 0 for effects that are about one thing only. */
  readonly effect?: number;
  /** 0.1 is 10% of what the type is about. */
  readonly value: number;
}

interface EffectTypeRow {
  /** How its values are written. */
  readonly type: AttrType;
}

/** What buffs do. Items, talents and studies name them by their ids. */
export class BuffConfig {
  static base: Rows<BuffRow> = {};
  static effect: Rows<BuffEffectRow> = {};
  static effectType: Rows<EffectTypeRow> = {};
  /** Effects by buff. Sums over all buffs are asked for several times a second. */
  private static effects = new Map<number, readonly BuffEffectRow[]>();

  static initConfig(tables: Tables): void {
    BuffConfig.base = rowsOf(tables, 'buff_base');
    BuffConfig.effect = rowsOf(tables, 'buff_effect');
    BuffConfig.effectType = rowsOf(tables, 'buff_effecttype');
    BuffConfig.effects = new Map();
  }

  static getBase = (buff: number): BuffRow | undefined => BuffConfig.base[buff];
  static getEffect = (effect: number): BuffEffectRow | undefined => BuffConfig.effect[effect];

  /** All effects of a buff. */
  static getEffects(buff: number): readonly BuffEffectRow[] {
    const known = BuffConfig.effects.get(buff);
    if (known) return known;
    const effects = toNumbers(BuffConfig.base[buff]?.effectid, ';').flatMap((id) => BuffConfig.effect[id] ?? []);
    BuffConfig.effects.set(buff, effects);
    return effects;
  }

  /** What the buff adds first, for screens that show it as the gain of a level. */
  static getBuffEffectValue = (buff: number): number => Number(BuffConfig.getEffects(buff)[0]?.value ?? 0);

  /** How that is written. */
  static getBuffValTypeById = (buff: number): AttrType | undefined =>
    BuffConfig.effectType[BuffConfig.getEffects(buff)[0]?.effecttype ?? 0]?.type;
}
