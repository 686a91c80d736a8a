import type { Part } from '../display/Part.ts';
import { Tween, type TweenOptions } from './Tween.ts';

function endTweens(this: Part): void {
  Tween.remove(this);
}

/** A tween that ends when its part leaves the stage, so that its screen need not remember it. */
export function tweenOf(part: Part, options?: TweenOptions): Tween {
  part.off('removed', endTweens, part).on('removed', endTweens, part);
  return Tween.get(part, options);
}
