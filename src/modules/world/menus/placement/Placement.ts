import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WorldModel } from '../../main/WorldModel.ts';
import { getDotPosByMapPos, getIsRightDot, getMapPosFix } from '../../world/rules/tiles.ts';
import { dotKeyOf } from '../../world/rules/WorldGrid.ts';
import type { MapLook } from '../../world/tables/rows.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { PlacementSkin } from './PlacementSkin.ts';

const marks = { free: 'v1_bg_bai_gezi_png', blocked: 'v1_bg_hong_gezi_png' } as const;

/** Whether a tile is known, on the map, and neither closed land nor scenery. */
export const isOpenLand = (world: WorldModel, x: number, y: number): boolean =>
  !WorldConfig.getDarkGridImg(x, y) &&
  world.getPosIsInRespone(x, y) &&
  !WorldConfig.getDecorationToInfos(dotKeyOf(x, y)) &&
  getIsRightDot(x, y);

/** The start tile of a footprint whose middle lies at a map position. */
function startTileAt(mapX: number, mapY: number, side: number): Point {
  const probeY = side === 1 ? mapY : mapY + WorldConfig.UNIT_HEIGHT / 2;
  const { row, col } = getDotPosByMapPos(mapX, probeY);
  const beyond = side > 1 && getMapPosFix(mapX, probeY) ? 1 : 0;
  return { x: row + beyond, y: col + beyond };
}

/** A building that floats in the middle of the screen while the player drags the map under it to a free place. */
export abstract class Placement extends withSkin(Component, PlacementSkin) {
  /** The start tile of the footprint. */
  protected target: Point = { x: 0, y: 0 };
  private side = 2;
  /** What the markers were worked out from. */
  private checked: readonly unknown[] = [];

  protected abstract isFree(world: WorldModel, x: number, y: number): boolean;
  protected abstract submit(): void;

  /** The footprint has come to another tile, or the model knows more about it. */
  protected targetChanged(_world: WorldModel): void {}

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', this.close, this);
    this.submitBtn.on('tap', () => this.submitBtn.enabled && this.submit());
  }

  protected begin(picture: string, anchor: Pick<MapLook, 'anchorx' | 'anchory'>, side: number): void {
    this.make();
    this.side = side;
    this.checked = [];
    this.visible = true;
    this.fortGroup.visible = false;
    this.submitBtn.enabled = false;
    assign(this.dotImg, { source: picture, anchorX: anchor.anchorx, anchorY: anchor.anchory, x: 260, y: 130 });
    for (const marker of [this.spaceImg1, this.spaceImg2, this.spaceImg3, this.spaceImg4]) marker.visible = side > 1;
    this.spaceImg5.visible = side === 1;
  }

  /** With the map position of the screen's middle. Called at every scroll event, so it looks only at what is new. */
  updateView(mapX: number, mapY: number): void {
    const world = modelOf(ControllerConst.World);
    if (!world) return;
    const { x, y } = startTileAt(mapX, mapY, this.side);
    const basis = [x, y, world.getPrevArroundReqData(), world.getLeagueDotMsgs(), world.getViewDotMsgs().size];
    if (basis.every((part, at) => part === this.checked[at])) return;
    this.checked = basis;
    this.target = { x, y };
    this.targetChanged(world);
    const mark = (marker: Image, row: number, col: number): boolean => {
      const isFree = this.isFree(world, row, col);
      marker.source = isFree ? marks.free : marks.blocked;
      return isFree;
    };
    const tiles =
      this.side === 1
        ? [mark(this.spaceImg5, x, y)]
        : [
            mark(this.spaceImg4, x, y),
            mark(this.spaceImg2, x, y - 1),
            mark(this.spaceImg3, x - 1, y),
            mark(this.spaceImg1, x - 1, y - 1),
          ];
    this.submitBtn.enabled = tiles.every(Boolean);
  }

  close(): void {
    this.visible = false;
  }
}
