import type { Part } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';

/** Lets a hero flash, because he has grown. `near` and `far` are the same picture above his, unseen but for this moment. */
export function flashHero(hero: Part, near: Part, far: Part): void {
  for (const part of [hero, near, far]) Tween.remove(part);
  for (const copy of [near, far]) copy.glowing = true;
  Tween.get(hero).set({ scale: 1 }).to({ scale: 1.02 }, 220).to({ scale: 1 }, 220);
  Tween.get(near)
    .set({ scale: 1, alpha: 0 })
    .to({ scale: 1.02, alpha: 0.35 }, 220)
    .to({ scale: 1, alpha: 0.26 }, 220)
    .to({ alpha: 0 }, 360);
  Tween.get(far).set({ scale: 1, alpha: 0.8 }).to({ scale: 1.1, alpha: 0 }, 550);
}
