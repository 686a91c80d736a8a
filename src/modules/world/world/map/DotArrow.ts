import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { showAt } from '../sprites/DotEffects.ts';
import type { MapGroups } from './MapGroups.ts';

/** The arrow that bobs over a place that was looked for. The tutorial may point there too. */
export class DotArrow {
  constructor(private readonly groups: MapGroups) {}

  /** @param open what a tap there does */
  show(x: number, y: number, open: () => void): void {
    const { dotArrow, guideTarget } = this.groups;
    this.hide();
    showAt(dotArrow, x, y - 100);
    Tween.get(dotArrow, { loop: true })
      .to({ y: y - 50 }, 600)
      .to({ y: y - 100 }, 600);
    showAt(guideTarget, x, y);
    App.NewGuideManager?.setNewGuideFinger(guideTarget, GuideConst.world_search_target, open);
  }

  /** Whether a point of the map lies on the place that was looked for. */
  isOn({ x, y }: Point): boolean {
    const { dotArrow, guideTarget: target } = this.groups;
    const isBeside = Math.abs(x - target.x) > target.width / 2 || Math.abs(y - target.y) > target.height / 2;
    return dotArrow.visible && !isBeside;
  }

  hide(): void {
    const { dotArrow, guideTarget } = this.groups;
    if (!dotArrow.visible) return;
    dotArrow.visible = false;
    Tween.remove(dotArrow);
    App.NewGuideManager?.setNewGuideFingerDel(guideTarget, GuideConst.world_search_target);
  }
}
