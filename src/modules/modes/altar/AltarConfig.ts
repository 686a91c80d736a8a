import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

interface AltarBattleRow {
  readonly id: number;
  /** `AltarType` */
  readonly chapterid: number;
  readonly name: string;
  readonly desc: string;
  readonly icon: string;
  /** Stamina. */
  readonly cost: number | string;
  /** Items that it may bring, "30001;30002". */
  readonly show: string | number;
  /** The group of monsters. */
  readonly monsters: number;
}

export class AltarConfig {
  static chapter: Rows<{ readonly name: string; readonly backpic: string; readonly desc: string }> = {};
  static base: Rows<AltarBattleRow> = {};
  /** The battles of each altar, in their order. */
  static AltarObj: Readonly<Record<number, readonly number[] | undefined>> = {};

  static initConfig(tables: Tables): void {
    AltarConfig.chapter = rowsOf(tables, 'altar_chapter');
    AltarConfig.base = rowsOf(tables, 'altar_base');
    const battles: Record<number, number[]> = {};
    for (const { id, chapterid } of Object.values(AltarConfig.base)) {
      battles[chapterid] ??= [];
      battles[chapterid].push(id);
    }
    AltarConfig.AltarObj = battles;
  }

  static getChapterData = (altar: number) => AltarConfig.chapter[altar];
  static getBaseData = (battle: number): AltarBattleRow | undefined => AltarConfig.base[battle];
}
