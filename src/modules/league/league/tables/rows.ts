import type { LeagueFT } from '#framework/ids/LeagueFT.ts';
import type { MapLook } from '#modules/world/world/tables/rows.ts';
import type { LeaguePower, LeagueShopType } from '../LeagueEnums.ts';

/** The rows of the alliance's tables. */

/** A job. Each power that it holds is 1. */
export interface JobRow extends Readonly<Partial<Record<LeaguePower, number>>> {
  /** Its bonuses: "attribute,kind" with ";", kind 2 being a share; and their values in the same order. */
  readonly attrtypes?: string;
  readonly attrvalue?: string;
  /** `LeaguePersonnel`, with ",". */
  readonly personnel?: string | number;
  readonly quality: number;
}

export interface FlagRow {
  readonly id: number;
  readonly type: LeagueFT;
  /** -1: open from the start. */
  readonly unlock: number | string;
  readonly icon: string;
  readonly desc: string;
}

export interface GoodRow {
  readonly id: number;
  readonly type: LeagueShopType;
  /** The item and its count, "30020:1". */
  readonly shopnum: string;
  readonly limittime: number;
  /** The price, in contribution. */
  readonly dedicate: number;
}

export interface ScienceRow {
  readonly id: number;
  readonly name?: string;
  readonly stage: number;
  /** The resource that is donated. */
  readonly costtype: number;
  /** Levels with "|", each "level-section:exp:buff,section:exp:buff". */
  readonly exps: string;
  readonly lvleffect: string;
  readonly desc: string;
  readonly icon?: string;
  readonly quality: number;
}

export interface TreasureRow {
  readonly name: string;
  readonly quality: number;
  readonly icon: string;
  readonly dropid: number;
  /** Seconds. */
  readonly opentime: number;
}

export interface TaskRow {
  readonly icon: string;
  readonly name: string;
  readonly times: number;
  readonly score: number;
  /** `ViewMapingIndex` */
  readonly linked: number;
}

export interface ActiveRow {
  readonly id: number;
  readonly needscore: number;
  readonly describe?: string;
  /** Contribution that donations earn besides, as a share of the usual one. */
  readonly donation?: number;
}

export interface BuildingRow extends MapLook {
  readonly id: number;
  readonly name: string;
  /** Tiles along each side. */
  readonly grid: number;
  /** The progress at which it is complete. */
  readonly buildvalue: number;
}

export interface FortRow extends BuildingRow {
  /** Tiles of land round it. */
  readonly cover: number;
  readonly spy: string;
  /** Members and power that it needs. */
  readonly people: number;
  readonly strength: number;
}

export interface LeagueMineRow extends BuildingRow {
  readonly crop: number;
  /** The resource. */
  readonly type: number;
}

export interface BartizanRow extends BuildingRow {
  /** Tiles round it that its arrows reach. */
  readonly cover: number;
  /** The stage of science that it needs. */
  readonly stage: number;
}

export interface DepotRow extends BuildingRow {
  readonly everydaydepot: number;
  readonly totaldepot: number;
}
