import { registerClass } from '#engine/classes.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';

/** A clip of the battle. Its pause is apart from its speed, so that a change of the playback rate wakes nobody. */
export class FightAnim extends MovieClipEx {
  /** Among the figures, what is not alive lies behind all that is. */
  alive = true;

  override pause(): void {
    this.paused = true;
  }

  override resume(): void {
    this.paused = false;
  }

  setAnchor(x = 0, y = 0): void {
    this.anchorX = x;
    this.anchorY = y;
  }

  override release(): void {
    super.release();
    this.setAnchor();
    this.alive = true;
    this.paused = false;
    this.alpha = 1;
    this.visible = true;
  }
}

registerClass('FightAnim', FightAnim);
