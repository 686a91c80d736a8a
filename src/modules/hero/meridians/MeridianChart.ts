import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { MeridianRow } from '../hero/rows.ts';
import { linkBetween, type Spot } from '../widgets/linkBetween.ts';
import { HeroVeinItem } from './HeroVeinItem.ts';

/** From the lower left upwards, to and fro. */
const spots: readonly Spot[] = [
  { x: 76, y: 306 },
  { x: 214, y: 322 },
  { x: 352, y: 322 },
  { x: 488, y: 306 },
  { x: 420, y: 186 },
  { x: 282, y: 196 },
  { x: 144, y: 186 },
  { x: 80, y: 62 },
  { x: 282, y: 56 },
  { x: 484, y: 62 },
];

/** A hero's line of up to ten meridians, 564 x 390. */
class MeridianChart extends Group {
  /** The first leads to the second point. */
  private readonly lines = spots
    .slice(1)
    .map((spot, at) =>
      this.add(assign(new Image('v1_img_xinghunxian_liang_png'), linkBetween(spots[at] ?? spot, spot, 10))),
    );
  private readonly items = spots.map(({ x, y }) => this.add(assign(new HeroVeinItem(), { left: x - 35, top: y - 35 })));

  show(hero: HeroData, points: readonly MeridianRow[], celebrates: boolean): void {
    for (const [at, item] of this.items.entries()) {
      item.visible = at < points.length;
      if (points[at]) item.update(hero, points[at], celebrates);
    }
    for (const [at, line] of this.lines.entries()) {
      assign(line, { visible: at + 1 < points.length, alpha: at + 2 <= hero.meridiansNum ? 1 : 0.25 });
    }
  }
}

export const meridianChart = leaf(MeridianChart);
