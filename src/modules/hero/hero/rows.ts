import type { HeroKind } from '#framework/ids/HeroKind.ts';
import type { HeroNature } from '#framework/ids/HeroNature.ts';

/** The animations of somebody on the battlefield, and where his feet are in them. */
export interface Figure {
  readonly modelleft: string;
  readonly modelright: string;
  readonly standleft?: string;
  readonly standright?: string;
  readonly anchorx: number;
  readonly anchory: number;
}

/** What heroes and monsters have alike. The columns with "h5" are for channels with lighter art. */
export type FighterRow = Figure & { readonly [Key in keyof Figure as `h5${Key}`]: Figure[Key] } & {
  readonly id: number;
  readonly name: string;
  readonly kind: HeroKind;
  readonly nature: HeroNature;
  readonly quality: number;
  /** For a hero also his rarity, 1 to 3. */
  readonly star: number;
  readonly country: number;
  readonly sex: number;
  readonly icon: string;
  readonly h5icon: string;
  readonly img: string;
  /** Picture of the name of his great skill. */
  readonly angerworld: number;
  /** The frame at which his figure stops when he has fallen. */
  readonly die?: number;
  readonly featherx: number;
  readonly feathery: number;
};

/** A row of `hero_info`. */
export interface HeroInfoRow extends FighterRow {
  readonly type: number;
  readonly breakNum: number;
  readonly desc: string;
  readonly pieceid: number;
  /** How many of his pieces recruit him. */
  readonly piece: number;
  readonly imgcard: string;
  readonly imgname?: string;
  readonly anchorX: number;
  readonly anchorY: number;
  /** Sounds: when he is picked in a list, and when he joins. */
  readonly openeff: string;
  readonly geteff: string;
  /** 1: he is listed among the heroes to collect. */
  readonly show: number;
}

export const baseFigures = [
  ...['lead', 'trick', 'force', 'manage', 'charm'],
  ...['riselead', 'risetrick', 'riseforce', 'risemanage', 'risecharm'],
  ...['basetrp', 'basephyatk', 'basephydef', 'basemagatk', 'basemagdef'],
  ...['becure', 'cureparm', 'reenergy', 'atkrange', 'speed', 'atkspeed'],
] as const;

/** Main attributes, their rise with each star, and the other attributes at level 1. */
export type BaseFigures = Readonly<Record<(typeof baseFigures)[number], number>>;

/** A row of `hero_base`. Lists of ids are separated by ";". */
export interface HeroBaseRow extends BaseFigures {
  readonly id: number;
  readonly name: string;
  readonly interior?: string;
  readonly interiorNote?: string;
  readonly ranskill?: string;
  /** Star, chapter and drop of each part of his biography: "3,11,80030;5,12,80031". */
  readonly lifeunlock?: string;
  readonly fetterid?: string;
  readonly baseskill?: string;
  readonly meridians?: string;
}

/** Columns of `hero_advance` with the attributes that the qualities from 2 on add. */
export const qualityColumns = [
  ...['green', 'green1', 'blue', 'blue1', 'blue2', 'purple', 'purple1', 'purple2', 'purple3'],
  ...['yellow', 'yellow1', 'yellow2', 'yellow3', 'yellow4', 'orange'],
] as const;

export interface AdvanceRow extends Readonly<Partial<Record<(typeof qualityColumns)[number], string>>> {
  /** The exercises of each quality: "1,1011;1012|2,1021;1022". */
  readonly heroexe?: string;
  /** The soul points of each star: "1,201:4;2,202:1|1,201:23;2,202:5". */
  readonly soulactattrs?: string;
}

/** A row of `hero_trans`: what one point of a main attribute adds to the others. */
export type TransRow = Readonly<Record<'trpparm' | 'phyatkparm' | 'phydefparm' | 'magatkparm' | 'magdefparm', number>>;

export interface ExerciseRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly exeattrs: string;
  /** The quality that it needs. */
  readonly colour: number;
  readonly needprop: string;
}

/** A row of `hero_fetter`: one level of a bond. */
export interface FetterRow {
  readonly id: number;
  readonly fetterid: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  /** The members, "20001;20005". */
  readonly heroid: string;
  readonly level: number;
  /** The stars that every member needs. */
  readonly upgrade: number;
  readonly fetattrs: string;
  /** Row of the next level. */
  readonly upid?: number;
}

export interface MeridianRow {
  readonly id: number;
  /** Place on the hero's line, from 1. */
  readonly pos: number;
  readonly name: string;
  readonly icon: string;
  /** While it is closed. */
  readonly icon2: string;
  readonly needprop: string;
  readonly exeattrs: string;
  /** The point replaces `oldskill` by `newskill`, or adds `heroskill`. */
  readonly oldskill?: number;
  readonly newskill?: number;
  readonly heroskill?: number;
}

/** A row of `hero_compound`: how the material for meridians of a nature (`kind`) is made. */
export interface CompoundRow {
  readonly id: number;
  readonly kind: number | string;
  readonly item: number;
  readonly show: number;
  readonly compound: string;
  readonly cost: string;
  readonly tips: string;
  readonly jump: number;
}

export interface LifeRow {
  readonly name: string;
  readonly content: string;
}

/** A row of `store_show`: one thing that a draw of the pool `type` may bring. */
export interface PoolRow {
  readonly id: number;
  readonly type: number;
  readonly reward: number;
  /** `RecruitPoolItemType` */
  readonly itemtype: number;
  /** A share of 1. */
  readonly probability: number;
}
