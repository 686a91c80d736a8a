import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { keyframes } from './field/keyframes.ts';
import { soldierPlaces, targetOrders } from './field/places.ts';
import { matchOf, type RegionRow } from './MatchRules.ts';

/** A kind of troops. */
interface ArmsRow {
  /** Power of one soldier. */
  readonly strength: number;
  readonly modelleft: string;
  readonly modelright: string;
  readonly anchorx: number;
  readonly anchory: number;
}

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

interface ValueRow {
  readonly value: string | number;
}

/** The keys of `fight_init`; the table says what they mean. */
type FightSetting =
  | 'leftAngle'
  | 'rightAngle'
  | 'judgeLate'
  | 'fightTime'
  | 'fightSpeed1'
  | 'fightSpeed2'
  | 'angerTime'
  | 'angerTop'
  | 'bloodTime'
  | 'featherShow'
  | 'noFightSoldier'
  | 'scienceTime'
  | 'crtIncRto';

/** Ms before the words after the opening, an act and an anger skill, and before a hero is shown; the campaign's first battle. */
type StorySetting = 'opLate' | 'edLate' | 'skillLate' | 'showLate' | 'performance';

/** The tables of the battle and the fixed measures of its scene. */
export class FightConfig {
  static readonly soldierCount = 6;
  /** Positions of an army, in columns and rows. */
  static readonly matrixMax = 6;
  static readonly matrixCol = 3;
  static readonly matrixRow = 2;
  /** The most that a frame counts for, in ms: a hitch must not jump the battle forward. */
  static readonly baseFrameTime = 30;
  /** What the current frame counts for, before the playback rate. The scene writes it. */
  static frameTime = 30;
  /** How long the fallen lie, and how long they then take to fade. */
  static readonly dieAlphaBeginCd = 3000;
  static readonly dieAlphaCd = 2000;
  /** The effects on a unit grow by this while it casts its anger skill. */
  static readonly angerScaleAdd = 0.2;
  /** Zoom of the field when the battle opens, and soon after. */
  static readonly startScale = 0.66;
  static readonly endScale = 1.08;

  static readonly soldierLDPos = soldierPlaces.LD;
  static readonly soldierLMPos = soldierPlaces.LM;
  static readonly soldierLUPos = soldierPlaces.LU;
  static readonly soldierRDPos = soldierPlaces.RD;
  static readonly soldierRMPos = soldierPlaces.RM;
  static readonly soldierRUPos = soldierPlaces.RU;

  static readonly smallShake = keyframes.smallShake;
  static readonly bigShake = keyframes.bigShake;
  static readonly biggestShake = keyframes.biggestShake;
  static readonly flyAngerSkillActions = keyframes.angerTitle;
  static readonly flyImgActions = keyframes.floating;

  static init: Settings<'fight_init'> = {};
  static arms: Rows<ArmsRow> = {};
  static scoreRegion: Rows<RegionRow> = {};
  /** What is said in battles, and when. */
  static dialogue: Rows<DialogueRow> = {};
  private static story: Settings<'dragon_init'> = {};

  static initConfig(tables: Tables): void {
    FightConfig.init = settingsOf(tables, 'fight_init');
    FightConfig.arms = rowsOf(tables, 'fight_arms');
    FightConfig.scoreRegion = rowsOf(tables, 'fight_scoreregion');
    FightConfig.dialogue = rowsOf(tables, 'dragon_dialogue');
    FightConfig.story = settingsOf(tables, 'dragon_init');
  }

  static getArms = (kind: number): ArmsRow | undefined => FightConfig.arms[kind];
  static getInit = (key: FightSetting): ValueRow | undefined => FightConfig.init[key];
  static getInitValue = (key: FightSetting): string | number | undefined => FightConfig.init[key]?.value;
  /** 0 if the table lacks it. */
  static getInitNumber = (key: FightSetting): number => Number(FightConfig.getInitValue(key) ?? 0);

  static getDialogue = (line: number): DialogueRow | undefined => FightConfig.dialogue[line];
  /** 0 if the table lacks it. */
  static getStoryNumber = (key: StorySetting): number => Number(FightConfig.story[key]?.value) || 0;

  /** The enemy positions that the unit at a position tries in turn. */
  static findTargetPoses = (pos: number): readonly number[] => targetOrders[(pos - 1) % FightConfig.matrixCol] ?? [];

  static matchOf = (own: number, enemy: number): ReturnType<typeof matchOf> =>
    matchOf(Object.values(FightConfig.scoreRegion), own, enemy);
}
