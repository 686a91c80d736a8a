import { toNumbers, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Drop } from '#common/items/drops.ts';
import { product } from '#common/text/decimals.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { type Ladder, type LevelPreview, previewLevel } from '../strengthen/levelRules.ts';

export interface ArtifactRow {
  readonly name: string;
  readonly icon: string;
  readonly bigicon: string;
  readonly star: number;
  /** `PackArtifactKind` */
  readonly kind: number;
  readonly skill: number;
  readonly strexp: number | string;
  /** How much more a level costs than `artifact_level` says. */
  readonly levelparm: number | string;
  /** Two attributes, and their values at each level. */
  readonly attribute: string;
  readonly [level: `lv${number}`]: string | undefined;
}

interface GradeRow {
  readonly quality: number;
  /** Stands behind the artifact's name. */
  readonly name?: string;
  readonly strengmax: number;
  readonly [star: `split${number}`]: string | undefined;
}

/** The tables of artifacts and their arithmetic. Only `ArtifactVo` reads them here; all others ask `ArtifactConfig`. */
export class ArtifactTables {
  static init: Settings<'artifact_init'> = {};
  static base: Rows<ArtifactRow> = {};
  static quality: Rows<GradeRow> = {};
  static level: Rows<{ readonly level: number; readonly exp: number | string }> = {};
  private static tops: { level?: number; grade?: number } = {};

  static initConfig(tables: Tables): void {
    ArtifactTables.init = settingsOf(tables, 'artifact_init');
    ArtifactTables.base = rowsOf(tables, 'artifact_base');
    ArtifactTables.quality = rowsOf(tables, 'artifact_quality');
    ArtifactTables.level = rowsOf(tables, 'artifact_level');
    ArtifactTables.tops = {};
  }

  static getInitValue = (key: Setting<'artifact_init'>): string => String(ArtifactTables.init[key]?.value ?? '');
  static getBaseData = (id: number): ArtifactRow | undefined => ArtifactTables.base[id];
  static getBaseStar = (id: number): number => ArtifactTables.base[id]?.star ?? 0;
  static getBaseQualityByID = (id: number): number => ArtifactTables.getBaseStar(id) + 2;
  static getBtData = (grade: number): GradeRow | undefined => ArtifactTables.quality[grade];
  static getSplitDrop = (grade: number, star: number) => ArtifactTables.quality[grade]?.[`split${star}`];

  /** The level of its skill. */
  static getEffectLv = (level: number): number =>
    Math.floor(level / Number.parseInt(ArtifactTables.getInitValue('effectAdd'), 10)) + 1;

  /** Values by attribute id. */
  static getLvAttrs(id: number, level: number): Record<number, number> {
    const row = ArtifactTables.base[id];
    const values = toNumbers(row?.[`lv${level}`]);
    return Object.fromEntries(
      toNumbers(row?.attribute).map((attribute, at) => [attribute, Math.trunc(values[at] ?? 0)]),
    );
  }

  // ---- levels ----

  static getArtifactLvUpExp = (level: number, levelparm: number): number =>
    product(Number(ArtifactTables.level[level]?.exp ?? 0), levelparm);

  static getArtifactLvUpCost(exp: number): Drop {
    const { k, v } = toPair(ArtifactTables.getInitValue('needMoney'));
    return { id: k, c: product(v, exp) };
  }

  static getArtifactLvMax(): number {
    ArtifactTables.tops.level ??= Math.max(0, ...Object.values(ArtifactTables.level).map(({ level }) => level));
    return ArtifactTables.tops.level;
  }

  static getArtifactLvMaxByQua = (grade: number): number => ArtifactTables.quality[grade]?.strengmax ?? 0;

  /** The top grade. */
  static getArtifactQualityMax(): number {
    ArtifactTables.tops.grade ??= Math.max(0, ...Object.values(ArtifactTables.quality).map(({ quality }) => quality));
    return ArtifactTables.tops.grade;
  }

  static getLadder = (grade: number, levelparm: number): Ladder => ({
    need: (level) => ArtifactTables.getArtifactLvUpExp(level, levelparm),
    cap: ArtifactTables.getArtifactLvMaxByQua(grade),
  });

  /** Level and experience after a gain. They end at the cap of the present grade, whatever would raise that. */
  static getPrevLvExp = (added: number, level: number, exp: number, grade: number, levelparm: number): LevelPreview =>
    previewLevel(added, level, exp, ArtifactTables.getLadder(grade, levelparm));
}
