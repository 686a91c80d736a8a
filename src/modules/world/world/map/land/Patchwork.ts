import { UIUtils } from '#common/look/UIUtils.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { withRim } from '../geometry.ts';

type Look = Partial<
  Pick<Image, 'source' | 'x' | 'y' | 'anchorX' | 'anchorY' | 'scaleX' | 'rotation' | 'width' | 'height'>
>;

/**
 * Pictures of the land, each known by a key. In every round its owner names those that he needs; they stay as they are or
 * come from the pool, and all others go back.
 */
export class Patchwork<Key = number> {
  private laid = new Map<Key, Image>();
  private named = new Map<Key, Image>();
  private isSorted = true;

  constructor(readonly group: Group) {}

  lay(key: Key, look: Look): void {
    if (this.named.has(key)) return;
    this.isSorted &&= this.laid.has(key);
    this.named.set(key, this.laid.get(key) ?? this.group.add(assign(UIUtils.popImage(), look)));
    this.laid.delete(key);
  }

  /** Ends the round. Of those that were not named the ones near that area stay, too. */
  dropOthers(area?: Rect): void {
    const { laid, named } = this;
    const kept = area && withRim(area);
    for (const [key, image] of laid) {
      if (kept && App.MathUtils.rectContainsPoint(kept, image)) named.set(key, image);
      else UIUtils.pushImage(image);
    }
    laid.clear();
    this.laid = named;
    this.named = laid;
  }

  /** Where pictures overlap, the nearer covers the farther. */
  sort(): void {
    if (!this.isSorted) this.group.sortByDepth(({ x, y }) => y + x / 1e6);
    this.isSorted = true;
  }
}
