import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import type { Figure } from '../hero/rows.ts';
import { figureOf } from '../hero/rules/figureOf.ts';
import { monsterScore, placed } from './NpcRules.ts';
import { type NpcVo, npcVoOf } from './NpcVo.ts';
import type { MonsterRow, NpcFigures, NpcGroupRow } from './rows.ts';

/** The armies that the computer leads. */
export class NpcConfig {
  static groups: Rows<NpcGroupRow> = {};
  static base: Rows<MonsterRow> = {};
  /** By how much the figures of a monster are multiplied at each level. */
  static ratio: Rows<NpcFigures> = {};

  static initConfig(tables: Tables): void {
    NpcConfig.groups = rowsOf(tables, 'npc_groups');
    NpcConfig.base = rowsOf(tables, 'npc_base');
    NpcConfig.ratio = rowsOf(tables, 'npc_ratio');
  }

  static getGroup = (group: number): NpcGroupRow | undefined => NpcConfig.groups[group];
  static getMonster = (monster: number): MonsterRow | undefined => NpcConfig.base[monster];
  static getRatioInfoByLevel = (level: number): NpcFigures | undefined => NpcConfig.ratio[level];

  static getNpcAnim(monster: number): Figure | undefined {
    const row = NpcConfig.getMonster(monster);
    return row && figureOf(row);
  }

  /** Monsters of a group by formation position. */
  static getMonsterIds(group: number): Record<number, number> {
    const row = NpcConfig.getGroup(group);
    return placed(row?.monsterids, row?.position);
  }

  /** Wings of a group's monsters by formation position. */
  static getFeatherIds(group: number): Record<number, number> {
    const row = NpcConfig.getGroup(group);
    return String(row?.featherids) === '-1' ? {} : placed(row?.featherids, row?.featherposition);
  }

  static calcNpcSocre(group: number, monster: number): number {
    const [army, row] = [NpcConfig.getGroup(group), NpcConfig.getMonster(monster)];
    const ratio = army && NpcConfig.getRatioInfoByLevel(army.npclevel);
    return army && row && ratio ? monsterScore(HeroConfig.rules, army, row, ratio) : 0;
  }

  /** Score of all its monsters, or of those that still stand. */
  static getGroupScore(group: number, standing?: readonly number[]): number {
    const monsters = standing ?? toNumbers(NpcConfig.getGroup(group)?.monsterids, ';');
    return Math.ceil(monsters.reduce((sum, monster) => sum + NpcConfig.calcNpcSocre(group, monster), 0));
  }

  static getNpcVo(monster: number, group = 0): NpcVo | undefined {
    const [army, row] = [NpcConfig.getGroup(group), NpcConfig.getMonster(monster)];
    return row && npcVoOf(row, army, army && NpcConfig.getRatioInfoByLevel(army.npclevel));
  }
}
