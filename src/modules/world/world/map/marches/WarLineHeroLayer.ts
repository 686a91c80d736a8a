import type { Rect } from '#framework/kit/MathUtils.ts';
import { WarLineHeroHead } from '../../../armies/WarLineHeroHead.ts';
import { worldModel } from '../../neighbours.ts';
import { emptyRect } from '../geometry.ts';
import { IdleList } from '../IdleList.ts';
import type { MapGroups } from '../MapGroups.ts';
import { type Barracks, LineHero } from './LineHero.ts';
import { isDrawable, isFighting } from './marchRules.ts';

/** How far a column reaches from its hero: it stays until the last figure has left the screen. */
const reach = 240;

/** The columns of all marches. */
export class WarLineHeroLayer {
  private readonly heros = new Map<number, LineHero>();
  private readonly barracks: Barracks;
  private readonly viewRect = emptyRect();

  constructor({ figures, heads }: MapGroups, tapped: Barracks['tapped']) {
    const pin = { anchorX: '50%', anchorY: '100%', scale: 0.75 } as const;
    this.barracks = {
      figures,
      heads: new IdleList(heads, () => new WarLineHeroHead(), pin),
      tapped,
    };
    for (const id of worldModel().getTaskMovePushs().keys()) this.updateTaskMovPush(id);
  }

  updateTaskMovPush(id: number): void {
    const march = worldModel().getTaskMovePush(id);
    if (!march) this.drop(id);
    else {
      if (!this.heros.has(id) && isDrawable(march)) this.heros.set(id, new LineHero(id, this.barracks));
      this.heros.get(id)?.reloadData(march);
    }
  }

  onUpdateFrame(): void {
    if (this.viewRect.width === 0) return;
    const model = worldModel();
    // A fight hides its army at once.
    const mayRest = !model.hasWarLineHides();
    for (const column of this.heros.values()) {
      if (mayRest && column.isAtRest(this.viewRect)) continue;
      const march = model.getTaskMovePush(column.id);
      if (march) column.update(march, this.viewRect, isFighting(march, model));
      else this.drop(column.id);
    }
  }

  updateViewPos({ x, y, width, height }: Rect): void {
    this.viewRect.x = x - reach;
    this.viewRect.y = y - reach;
    this.viewRect.width = width + 2 * reach;
    this.viewRect.height = height + 2 * reach;
  }

  release(): void {
    for (const id of this.heros.keys()) this.drop(id);
    this.barracks.heads.clear();
  }

  private drop(id: number): void {
    this.heros.get(id)?.release();
    this.heros.delete(id);
  }
}
