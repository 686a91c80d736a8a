import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** A line of `dragon_dialogue`. */
export interface DialogueRow {
  /** 2: the speaker stands on the right; 3: a bubble over a unit of the battle; else he stands on the left. */
  readonly chatbox: number;
  /** Of a bubble: side and position of the unit, `1:2`. */
  readonly location?: string;
  /** With markup. */
  readonly word: string;
  readonly name: string;
  /** The speaker's picture. */
  readonly pitcher: string;
}

/** The tables of the campaign. So far only what battles and the tutorial need of them. */
// biome-ignore lint/complexity/noStaticOnlyClass: the tables, which a run shares
export class BattleConfig {
  static init: Rows<{ readonly value: string }> = {};
  static dialogue: Rows<DialogueRow> = {};

  static initConfig(tables: Tables): void {
    BattleConfig.init = rowsOf(tables, 'dragon_init');
    BattleConfig.dialogue = rowsOf(tables, 'dragon_dialogue');
  }

  /** What is missing reads as no number. */
  static getInitValue = (key: string): string => BattleConfig.init[key]?.value ?? '未配置'; // as written
  static getDialogue = (line: number): DialogueRow | undefined => BattleConfig.dialogue[line];
}
