import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

export interface ChapterRow {
  readonly id: number;
  readonly name: string;
  /** 2: a boss. */
  readonly type: number;
  readonly npcid?: number;
  readonly icon: string;
}

export interface SkillRow {
  readonly id: number;
  readonly name: string;
  /** 1: the lord's own. */
  readonly type: number;
  /** The lord's level that opens it. */
  readonly unlock: number;
  /** Seconds. */
  readonly timecd: number;
  readonly icon: string;
  readonly desc: string;
}

interface LevelRow {
  readonly mazeexp: number;
}

const boss = 2;

/** The maze's tables. */
export class MazeConfig {
  static init: Settings<'maze_init'> = {};
  static base: Rows<ChapterRow> = {};
  static hero: Rows<{
    readonly id: number;
    readonly name: string;
    readonly skill: string;
    /** Chapter after which he joins. */
    readonly open: number;
  }> = {};
  static heroLv: Rows<LevelRow> = {};
  static levelup: Rows<LevelRow> = {};
  static skill: Rows<SkillRow> = {};
  static stage: Rows<{ readonly id: number; readonly target: number; readonly desc: string; readonly reward: string }> =
    {};
  static ranking: Rows<{
    readonly id: number;
    readonly ranking: string;
    readonly desc: string;
    readonly reward: number;
  }> = {};
  static model: Rows<{ readonly npcid: number }> = {};

  static initConfig(tables: Tables): void {
    MazeConfig.init = settingsOf(tables, 'maze_init');
    MazeConfig.base = rowsOf(tables, 'maze_base');
    MazeConfig.hero = rowsOf(tables, 'maze_hero');
    MazeConfig.heroLv = rowsOf(tables, 'maze_herolv');
    MazeConfig.levelup = rowsOf(tables, 'maze_levelup');
    MazeConfig.skill = rowsOf(tables, 'maze_skill');
    MazeConfig.stage = rowsOf(tables, 'maze_stage');
    MazeConfig.ranking = rowsOf(tables, 'maze_ranking');
    MazeConfig.model = rowsOf(tables, 'maze_model');
  }

  static getSkillById(id: number): SkillRow | undefined {
    return MazeConfig.skill[id];
  }

  static isMax(chapter: number): boolean {
    return !MazeConfig.base[chapter + 1];
  }

  static isBoss(chapter: number): boolean {
    return MazeConfig.base[chapter]?.type === boss;
  }

  static getInitValue(key: Setting<'maze_init'>): string {
    return String(MazeConfig.init[key]?.value ?? '');
  }

  /** Milliseconds of a box's fall and its rest. */
  static getRewardTime(): number {
    return Number(MazeConfig.getInitValue('rewardTime')) * 1000;
  }

  /** Any monster for a chapter without a boss. */
  static getModel(): number {
    const models = Object.values(MazeConfig.model);
    return models[Math.floor(Math.random() * models.length)]?.npcid ?? 0;
  }
}
