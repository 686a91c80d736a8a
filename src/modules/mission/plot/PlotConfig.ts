import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { SpeakerRow } from '../guide/rows.ts';
import { PlotPhase } from './PlotConst.ts';

interface TargetRow {
  readonly id: number;
  /** Its chapter. */
  readonly cid: number;
  readonly describe: string;
  readonly num: number;
  readonly drop: number;
  /** A jump link. */
  readonly linked?: string;
  /** What kind of thing it asks for. */
  readonly type: number;
}

interface ChapterRow {
  readonly next?: number;
  readonly title: string;
  readonly describe: string;
  /** The lord's level that it needs. */
  readonly condition: number;
  /** Picture and words of its card. */
  readonly scenetitle: string;
  readonly subtitle: string;
  readonly drop: number;
}

interface LineRow {
  /** `chapter:phase` */
  readonly oid: string;
  readonly word: string;
  readonly chatnpc?: number;
}

const linesOf = (chapter: number, phase: number): LineRow[] =>
  Object.values(PlotConfig.script).filter(({ oid }) => oid === `${chapter}:${phase}`);

function wordsOf(chapter: number, phase: PlotPhase): string[] | undefined {
  const words = linesOf(chapter, phase).map(({ word }) => word);
  return words.length > 0 ? words : undefined;
}

/** The tables of the story. */
export class PlotConfig {
  static init: Settings<'plot_init'> = {};
  static base: Rows<TargetRow> = {};
  static chapter: Rows<ChapterRow> = {};
  static chatnpc: Rows<SpeakerRow> = {};
  static script: Rows<LineRow> = {};

  static initConfig(tables: Tables): void {
    PlotConfig.init = settingsOf(tables, 'plot_init');
    PlotConfig.base = rowsOf(tables, 'plot_base');
    PlotConfig.chapter = rowsOf(tables, 'plot_chapter');
    PlotConfig.chatnpc = rowsOf(tables, 'plot_chatnpc');
    PlotConfig.script = rowsOf(tables, 'plot_script');
  }

  static getInitValue = (key: Setting<'plot_init'>): string | undefined => PlotConfig.init[key]?.value.toString();
  static getTagInfo = (target: number): TargetRow | undefined => PlotConfig.base[target];
  static getChapInfo = (chapter: number): ChapterRow | undefined => PlotConfig.chapter[chapter];
  static getNextChap = (chapter: number): number | undefined => PlotConfig.chapter[chapter]?.next || undefined;
  static getChatNpc = (speaker: number): SpeakerRow | undefined => PlotConfig.chatnpc[speaker];

  /** Whether the tutorial leads from target to target in a chapter. */
  static isForced = (chapter: number): boolean => toNumbers(PlotConfig.getInitValue('force'), ';').includes(chapter);

  /** The ids of a chapter's targets. */
  static getChapTags = (chapter: number): number[] =>
    Object.values(PlotConfig.base).flatMap(({ id, cid }) => (cid === chapter ? id : []));

  static dialogBefore = (chapter: number): string[] | undefined => wordsOf(chapter, PlotPhase.opening);
  static dialogAfter = (chapter: number): string[] | undefined => wordsOf(chapter, PlotPhase.closing);

  /** One speaker for each line of a dialogue; none where the one before goes on. */
  static dianpcs = (chapter: number, phase: PlotPhase): (number | undefined)[] =>
    linesOf(chapter, Math.abs(phase)).map(({ chatnpc }) => chatnpc);

  /** A line such as "RecruitShow_20007" shows that hero (type 1) instead of being spoken. */
  static parseScriptWorld(line: string): { type: 0; param: string } | { type: 1; param: number } {
    const hero = line.includes('RecruitShow_') && Number.parseInt(line.split('_')[1] ?? '', 10);
    return hero ? { type: 1, param: hero } : { type: 0, param: line };
  }
}
