import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { SkillKind } from '#framework/ids/SkillKind.ts';
import type { Tables } from '#framework/start/content.ts';
import { described, valuesOf, valueText } from './descriptions.ts';
import type { Described, DeviceSkillRow, EffectRow, SkillRow } from './rows.ts';

/** Skills of heroes and monsters, of relics and wings, and of devices. */
export class SkillConfig {
  static base: Rows<SkillRow> = {};
  static subSkill: Rows<EffectRow> = {};
  static effect: Rows<EffectRow> = {};
  static artifact: Rows<Described> = {};
  static devices: Rows<DeviceSkillRow> = {};
  private static skillKindDict: Record<number, SkillKind> = {};

  static initConfig(tables: Tables): void {
    SkillConfig.base = rowsOf(tables, 'skill_base');
    SkillConfig.subSkill = rowsOf(tables, 'skill_subskill');
    SkillConfig.effect = rowsOf(tables, 'skill_effect');
    SkillConfig.artifact = rowsOf(tables, 'skill_artifact');
    SkillConfig.devices = rowsOf(tables, 'skill_devices');
    SkillConfig.skillKindDict = {};
  }

  static getBase = (skill: number): SkillRow | undefined => SkillConfig.base[skill];
  static getSubSkill = (id: number): EffectRow | undefined => SkillConfig.subSkill[id];
  static getEffect = (id: number): EffectRow | undefined => SkillConfig.effect[id];

  /** Kind of a skill; the first if there are several. */
  static getSkillKind(skill: number): SkillKind {
    SkillConfig.skillKindDict[skill] ??= (toNumbers(SkillConfig.base[skill]?.kind)[0] ?? 0) as SkillKind;
    return SkillConfig.skillKindDict[skill];
  }

  /** Markup. A level beyond the table reads like its last one; a value of 0 gives its place to the next. */
  static getArtifactSkillDesc(skill: number, level: number): string {
    const row = SkillConfig.artifact[skill];
    if (!row) return '';
    const levels = valuesOf(row);
    const values = levels[Math.min(level, levels.length) - 1] ?? [];
    const pieces = toNumbers(row.form, ';').flatMap((form, at) =>
      form && values[at] ? [valueText(values[at], form)] : [],
    );
    return described(row.desc, pieces);
  }
}
