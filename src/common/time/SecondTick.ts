import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';

/** Redraws something once a second while its part is on the stage. For one countdown in one label take a `Ticker`. */
export class SecondTick {
  private isStarted = false;

  constructor(
    private readonly part: Part,
    private readonly draw: () => void,
  ) {
    part.on('added', this.resume, this).on('removed', this.pause, this);
  }

  /** Draws at once, and counts the seconds from now. */
  start(): void {
    this.isStarted = true;
    this.resume();
  }

  stop(): void {
    this.isStarted = false;
    this.pause();
  }

  private pause(): void {
    App.TimerManager.remove(this.draw, this);
  }

  private resume(): void {
    if (!this.isStarted) return;
    this.pause();
    if (this.part.onStage) App.TimerManager.doTimer(1000, 0, this.draw, this);
    this.draw();
  }
}
