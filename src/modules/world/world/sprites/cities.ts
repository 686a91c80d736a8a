/*
 * Draws the cities of lords and the cities of the system on the map. Both classes rely on
 * `updateView` of `DotOfRow`, which asks `rowOf` for the look and `placeOf` for the point, then
 * calls `drawPieces` for plates, shield and fire. A sprite is redrawn many times, so `drawPieces`
 * also switches off the effects that no longer apply.
 */
import { CityKind } from '#framework/ids/CityKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { worldModel } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { CityRow, MapLook } from '../tables/rows.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { OwnerType } from '../WorldEnums.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { DotOfRow } from './DotOfRow.ts';

type CityLook = MapLook & { readonly firesize: number };

/** The decoration that leaves a city as its prosperity makes it. */
const plainCity = 100;

/** The city of a lord. */
export class DotCity extends DotOfRow<CityLook> {
  private tempPos: Point | undefined;

  /** Draws it elsewhere; without a place it is back on its tiles. */
  setTempPos(x?: number, y?: number): void {
    // One missing coordinate clears the place, while 0 is a valid one.
    this.tempPos = x === undefined || y === undefined ? undefined : { x, y };
    this.updateView();
  }

  protected override placeOf(dot: ViewDotMsg): Point {
    return this.tempPos ?? dot.getMapPos();
  }

  protected rowOf(dot: ViewDotMsg): CityLook | undefined {
    // A prosperity level without a row falls back to the look of level 1.
    const row = AvatarConfig.getProsperityByLv(dot.getProsperityLv()) ?? AvatarConfig.getProsperityByLv(1);
    if (!row) return undefined;
    const decoration = dot.did && dot.did !== plainCity ? BuildConfig.getDecorateById(dot.did) : undefined;
    // The anchors must come from the same source as the picture; the name offset and fire size
    // stay with the prosperity row even under a decoration.
    const { anchorx, anchory } = decoration ?? row;
    return { icon: decoration?.model ?? row.cityicon, anchorx, anchory, uiy: row.uiy, firesize: row.firesize };
  }

  protected drawPieces(dot: ViewDotMsg, { uiy, firesize }: CityLook, x: number, y: number): void {
    this.setDotNameData(dot, x, y + WorldUtils.getDotNameOffsetY(2) + uiy);
    this.setTownShield(dot.getProtectCd(), x, y);
    this.setSignName(dot, x, y);
    const most = dot.getProsperityMax();
    // The share is a fraction: 30 of 120 gives 0.25, which burns if `smokePercent` is 0.25 or
    // more. The test of `most` avoids dividing by zero.
    const burns = most > 0 && dot.getProsperity() / most <= Number(WorldConfig.getInitValue('smokePercent'));
    if (burns) this.playMcFireAnim(x, y, firesize);
    else this.stopMcFireAnim();
  }

  override release(): void {
    super.release();
    // Otherwise the next city drawn with this sprite would start at the old place.
    this.tempPos = undefined;
  }
}

/**
 * Offsets count from the city's middle, and a negative `down` lifts the shield. Kinds not listed
 * get scale 1 and no offset.
 */
const shields: Partial<Record<CityKind, readonly [scale: number, right: number, down: number]>> = {
  [CityKind.di]: [3, 44, -70],
  [CityKind.ming]: [2.6, 36, -70],
  [CityKind.jun]: [2, 32, -32],
  [CityKind.xian]: [2.2, 48, -38],
};

const fires: Partial<Record<CityKind, string>> = {
  [CityKind.di]: 'bf_1',
  [CityKind.ming]: 'bf_2',
  [CityKind.jun]: 'bf_3',
  [CityKind.xian]: 'bf_4',
};

/** A city for which alliances fight. */
export class DotSysCity extends DotOfRow<CityRow & MapLook> {
  /** Its row; the map still reads it when the record has gone. */
  cid = 0;

  protected rowOf(dot: ViewDotMsg): (CityRow & MapLook) | undefined {
    const row = WorldConfig.getCity(dot.getSid());
    // The copy adds the `icon` that `DotOfRow` draws and leaves the table's row as it is.
    return row && { ...row, icon: row.cityicon };
  }

  protected drawPieces(dot: ViewDotMsg, { id, kind, grid, uiy }: CityRow & MapLook, x: number, y: number): void {
    this.cid = id;
    const plate = y + WorldUtils.getDotNameOffsetY(grid) + uiy;
    this.setDotNameData(dot, x, plate);
    this.setDotTaiShouData(dot, x, plate + 48);

    const isWar = worldModel().getIsCityWarOpen();
    const isFree = WorldUtils.getDotOwnerType(dot) === OwnerType.Npc;
    // A missing wall value counts as 0, so it is no breach.
    const isBreached = dot.getNpcDef() === 0 && (dot.getWallDef() ?? 0) > 0;
    const [scale, right, down] = shields[kind] ?? [1, 0, 0];
    // Here 0 takes the shield away and -1 keeps it without a timer. A free `ming` city loses it
    // once war is open; before that it stands 36 right and 70 up at scale 2.6. A `di` city keeps
    // it in war too.
    this.setProtectData(isWar && kind !== CityKind.di && (isFree || isBreached) ? 0 : -1, x + right, y + down, scale);
    if (isWar && isFree && dot.isSysCityWar) this.playFireAnim(x - 18, y - 14, fires[kind] ?? 'bf_4');
    else this.stopFireAnim();
  }

  showSysCityFightAnim(): void {
    const place = this.getViewDotMsg()?.getMapPos();
    if (place) this.playSysCityFightAnim(place.x, place.y);
  }
}
