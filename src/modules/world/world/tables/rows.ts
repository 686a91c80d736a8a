import type { CityKind } from '#framework/ids/CityKind.ts';

/** The rows of the world's tables. */

/** How an object stands on the map: its picture with the point that lies on the tile, and how far its labels move up. */
export interface MapLook {
  readonly icon: string;
  readonly anchorx: number;
  readonly anchory: number;
  readonly uiy: number;
}

interface MapObjectRow extends MapLook {
  readonly id: number;
  readonly name: string;
  readonly level: number;
  /** The price of scouting, "3:200". */
  readonly spy: string;
}

/** Rebels, their chiefs and their stockades. */
export interface FoeRow extends MapObjectRow {
  /** Their army: a group of monsters. */
  readonly group: number;
  /** Items that they may drop, with ";". */
  readonly show: string;
  readonly dropid?: number;
  readonly firstreward?: number;
}

export interface MineRow extends MapObjectRow {
  /** The resource. */
  readonly type: number;
  /** What is gathered in an hour. */
  readonly crop: number;
}

export interface CityRow extends Omit<MapLook, 'icon'> {
  readonly id: number;
  readonly name: string;
  readonly kind: CityKind;
  /** Tiles along each side. */
  readonly grid: number;
  /** "x1,x2:y1,y2" */
  readonly coordinate: string;
  readonly cityicon: string;
  /** 1: it has a governor. */
  readonly prefect: number;
  readonly armynum: number;
  readonly durable: number;
  /** One of the armies that guard it. */
  readonly group: number;
  readonly map: number;
  /** Buffs of its holders, with ";". */
  readonly citybuff: string;
  /** Drops: for its first capture, for every later one, for its governor. */
  readonly attackreward: number;
  readonly allreward: number;
  readonly prefectreward?: number;
}

export interface BlockRow {
  readonly id: number;
  readonly name: string;
  /** "1" marks a dark area. */
  readonly special: string;
  /** Rectangles "x1,x2:y1,y2", with ";". */
  readonly coordinate: string;
  /** Of a province: the picture that covers the meadow there. */
  readonly ground?: string;
  /** Pictures of fields, with ";", which lie on that in turn. */
  readonly farmland?: string;
}

export interface AdornmentRow extends Omit<MapLook, 'uiy'> {
  readonly id: number;
  readonly grid: number;
  /** Start tiles "x,y", with ";". */
  readonly coordinate: string;
}

/** Lowest and highest level, "1:40". */
export interface SearchRow {
  readonly range: string;
  readonly defaultrng: string;
}
