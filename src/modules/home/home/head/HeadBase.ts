import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { attempt } from '#framework/kit/attempt.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HomeController } from '../HomeController.ts';
import { HomeHeadSkin } from './HomeHeadSkin.ts';

/** Frames until it looks again whether the finger is gone. */
const pause = 6;

/** Puts off what has to be shown anew: many models tell of changes in one frame. */
export class HeadBase extends viewOf(HomeHeadSkin)<HomeController> {
  private readonly due = new Set<() => void>();

  /** With the next frame, once for all that has changed until then. Below a screen that covers the bar it waits. */
  protected soon(step: () => void): void {
    this.due.add(step);
    if (!App.TimerManager.isExists(this.itsTurn, this)) App.TimerManager.doFrame(1, 1, this.itsTurn, this);
  }

  /** City and map must not falter under the finger that drags them. */
  private itsTurn(): void {
    if (stage.touches.isDown) App.TimerManager.doFrame(pause, 1, this.itsTurn, this);
    else this.catchUp();
  }

  protected catchUp(): void {
    if (!this.visible) return;
    // Also those that a step asks for.
    for (const step of this.due) {
      this.due.delete(step);
      attempt('What the head bar shows', () => step.call(this));
    }
  }

  override setVisible(visible: boolean): void {
    const appears = visible && !this.visible;
    super.setVisible(visible);
    if (appears) this.catchUp();
  }
}
