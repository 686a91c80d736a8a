import { assign } from '#engine/assign.ts';
import { Shape } from '#engine/controls/Shape.ts';
import { Image } from '#engine/display/Image.ts';
import { type TouchEvent, toLocal } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { land } from './land.ts';

/** How much smaller than the large map it is, and where the land's picture begins. */
const scale = 372 / land.diamond.width;
const [left, top] = [6 - land.diamond.x * scale, 2 - land.diamond.y * scale];

const LandOverviewSkin = skin(
  { width: 384, height: 190 },
  group(
    'mapGp',
    { ...whole, clip: true, clipCorner: 6, touchEnabled: true, touchChildren: false },
    image({ source: 'world_land_jpg', at: [left, top, land.width * scale, land.height * scale] }),
  ),
);

/** The whole land in small, with a frame round what the large map shows. Places are those of the large map's picture. */
class LandOverview extends withSkin(Component, LandOverviewSkin) {
  /** Called with the place that a finger wants to see. */
  onLook: ((place: Point) => void) | undefined;
  private readonly frame = new Shape();

  protected override childrenCreated(): void {
    this.mapGp.add(this.frame);
    for (const touch of ['touchBegin', 'touchMove'] as const) this.mapGp.on(touch, this.look, this);
  }

  mark(source: string, { x, y }: Point, side: number): void {
    this.make();
    const place = { x: left + x * scale, y: top + y * scale, width: side, height: side };
    this.mapGp.add(assign(new Image(source), { ...place, anchorX: '50%', anchorY: '50%' }), 1);
  }

  showFrame({ x, y, width, height }: Rect): void {
    this.make();
    const box = [0, 0, width * scale, height * scale, 3] as const;
    assign(this.frame, { x: left + x * scale, y: top + y * scale });
    this.frame.clear().rectangle(...box);
    this.frame.stroke('#2a1710', 7).rectangle(...box);
    this.frame.stroke('#fff6d2', 3);
  }

  private look({ stageX, stageY }: TouchEvent): void {
    const { x, y } = toLocal(this.mapGp, stageX, stageY);
    this.onLook?.({ x: (x - left) / scale, y: (y - top) / scale });
  }
}

export const landOverview = leaf<LandOverview>(LandOverview);
