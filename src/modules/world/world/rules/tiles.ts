import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { dotRowOf } from '../mapObjects.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { dotKeyOf } from './WorldGrid.ts';

/** Tiles and footprints, as `WorldUtils` offers them. */

/** What the server says of any object on the map: its kind, one of its tiles and which one that is, its row. */
interface Reported {
  readonly t: ViewDotType;
  readonly x: number;
  readonly y: number;
  readonly pi?: number | undefined;
  /** The row of a system city. */
  readonly s?: number | undefined;
  readonly tid?: number | undefined;
}

const wide: readonly ViewDotType[] = [
  ViewDotType.playerCity,
  ViewDotType.rebelBoss,
  ViewDotType.fort,
  ViewDotType.leagueMine,
  ViewDotType.depot,
  ViewDotType.dongzhou,
  ViewDotType.zhangjiao,
  ViewDotType.nanman,
  ViewDotType.nm_rebel,
  ViewDotType.camp,
  ViewDotType.threeBoss,
  ViewDotType.snowman,
];

export const getMapPosByDotPos = (x: number, y: number): Point => WorldConfig.grid.mapPosOf(x, y);
export const getDotPosByMapPos = (x: number, y: number) => WorldConfig.grid.tileAt(x, y);
export const getMapPosFix = (x: number, y: number) => WorldConfig.grid.borderTowards(x, y);
export const getIsRightDot = (x: number, y: number): boolean => WorldConfig.grid.isTile(x, y);
export const getMapPosCenter = (x: number, y: number, size: number): Point => WorldConfig.grid.centreOf(x, y, size);

/** Tiles along each side of an object. */
export function getRangeNum(kind: ViewDotType, record?: Pick<Reported, 's' | 'tid'>): number {
  if (kind === ViewDotType.systemCity) return WorldConfig.getCity(record?.s ?? 0)?.grid ?? 1;
  if (kind === ViewDotType.bartizan) return dotRowOf(kind, record?.tid)?.grid ?? 1;
  return wide.includes(kind) ? 2 : 1;
}

export const getRangeNumByVo = (record: Reported): number => getRangeNum(record.t, record);

/** The key of an object's start tile, whichever of its tiles the server has named. */
export function getDotKeyByViewDotMsg(record: Reported): number {
  const start = record.t === ViewDotType.systemCity && WorldConfig.getCityStartDotPos(record.s ?? 0);
  if (start) return dotKeyOf(start.x, start.y);
  const [size, { x, y, pi = 1 }] = [getRangeNumByVo(record), record];
  const way = size > 1 && pi > 1 ? App.MathUtils.getPiToXY(pi - 1, size) : { x: 0, y: 0 };
  return dotKeyOf(x + way.x, y + way.y);
}

/** Where an object with that start tile is drawn. */
export function getMapPosByStartDotPos(x: number, y: number, kind?: ViewDotType): Point {
  const city = WorldConfig.getCityIdByDotPos(x, y);
  return (city && WorldConfig.getCityMapPos(city)) || getMapPosCenter(x, y, kind ? getRangeNum(kind) : 1);
}
