import type { Part } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';

/** Lets a part pulse without end, or hides it. */
export function setPulsing(part: Part, isPulsing: boolean): void {
  if (isPulsing && part.visible) return;
  Tween.remove(part);
  part.visible = isPulsing;
  part.alpha = 0.4;
  if (isPulsing) Tween.get(part, { loop: true }).to({ alpha: 1 }, 600).to({ alpha: 0.4 }, 600);
}
