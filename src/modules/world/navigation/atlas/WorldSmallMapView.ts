import type { Pair } from '#common/cells/pairs.ts';
import { toPairList } from '#common/cells/pairs.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import { areasOf } from '../../world/tables/areas.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { MapScale } from './MapScale.ts';

const picture = { width: 440, height: 220 } as const;

const WorldSmallMapSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'smallMapGroup',
    { centerX: 4, bottom: 400, ...picture },
    image({ source: 'ui/popup', left: -16, right: -16, top: -14, bottom: -14 }),
    image('mapImg', { source: 'world_land_small_png', ...whole }),
    image('smallMapBlueImg', { source: 'v1_img_xuanzhong_png', width: 30, height: 26, anchorX: 15, anchorY: 26 }),
    image('smallMapGreenImg', { source: 'v1_img_tx_wjszwzbs_png', anchorX: 12.5, anchorY: 12 }),
  ),
);

const scale = new MapScale(picture);
const cityMoves: readonly (Notice | undefined)[] = [
  ProtoType.CITY_LOAD_RES,
  ProtoType.WORLD_CASTLE_PUSH,
  ProtoType.CITY_MIGRATE_RES,
];

/** The middle tile of the first region that holds a tile. */
export function regionCentreOf({ x, y }: Point): Point | undefined {
  const regions = areasOf(WorldConfig.getInitValue('area') ?? '');
  const at = regions.findIndex(({ x1, x2, y1, y2 }) => x1 <= x && x <= x2 && y1 <= y && y <= y2);
  const centre: Pair | undefined = toPairList(WorldConfig.getInitValue('areaCenter'), true)[at];
  return centre && { x: centre.k, y: centre.v };
}

/** The whole land in small over the map, with the own city and the place in view. A tap leads to a region. */
export class WorldSmallMapView extends viewOf(WorldSmallMapSkin)<WorldController> {
  protected override _resGroup = 'release_smallmap';

  protected override childrenCreated(): void {
    this.mapImg.on('tap', ({ localX, localY }) => this.tapMap(localX, localY));
  }

  /** With the map position in the middle of the screen. */
  override open({ x, y }: Point): void {
    super.open();
    this.updateMySmallMapPos();
    this.updateMySmallViewPos(x, y);
  }

  override close(): void {
    super.close();
    WorldUtils.getWorldView()?.showSmallMapOpen(false);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (cityMoves.includes(notice)) this.updateMySmallMapPos();
  }

  updateMySmallViewPos(x: number, y: number): void {
    scale.put(this.smallMapBlueImg, { x, y });
  }

  private updateMySmallMapPos(): void {
    const city = this.controller.model.getMyCityMapPos();
    if (city) scale.put(this.smallMapGreenImg, city);
  }

  private tapMap(x: number, y: number): void {
    if (!App.MathUtils.pointInLingxingEx(picture.width, picture.height, x, y)) {
      WorldUtils.getWorldView()?.closeSmallMap();
      return;
    }
    const centre = regionCentreOf(scale.tileAt(x, y));
    if (centre) jumpToTile(centre.x, centre.y);
  }
}
