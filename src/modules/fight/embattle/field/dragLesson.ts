import type { Group } from '#engine/display/Group.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import type { Side } from './Side.ts';

const hand = 'plix_szdh_jt_001';

export const hideDragLesson = (layer: Group): void => App.SkeletonUtils?.removeEffect(layer, hand);

/** While the tutorial waits for a drag, a hand shows at position 2 how it is done. At any other step it goes. */
export function showDragLesson(layer: Group, own: Side): void {
  const step = App.NewGuideManager?.currStep;
  hideDragLesson(layer);
  if (step?.specialKind !== GuideSpecialstep.Drag_Hero) return;
  const start = own.pointAt(2);
  App.SkeletonUtils?.addUIEffect(layer, hand, start.x, start.y);
  const { x, y } = toStage(layer, start.x + (step.tipX ?? 0), start.y + (step.tipY ?? 0));
  App.NewGuideManager?.setTipInUi(layer, step.tip, undefined, undefined, x, y);
}
