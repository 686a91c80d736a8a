import { clock } from '../clock.ts';
import { resources } from '../resource/ResourceManager.ts';

/** How long the curtain stays at most, in milliseconds. `figures` is a screen that is of no use without its figures. */
const patience = { screen: 250, figures: 1500, scene: 5000 };

/**
 * Keeps the last frame on the canvas while the pictures of what has just opened are on their way, so that it shows whole.
 * What comes later than that fades in.
 */
class Curtain {
  private until = 0;
  private isScene = false;

  /** A screen or a scene is opening. */
  drop(opening: keyof typeof patience): void {
    this.until = Math.max(this.until, clock.now() + patience[opening]);
    this.isScene ||= opening !== 'screen';
  }

  /** True until the next frame is drawn. */
  get isDropped(): boolean {
    return this.until > 0;
  }

  /** Whether that frame still has to wait. */
  get waits(): boolean {
    return clock.now() < this.until && resources.isAwaited;
  }

  /** While the curtain is down the player still sees the last scene: his finger is not meant for the new one. */
  get hidesScene(): boolean {
    return this.isScene && this.waits;
  }

  lift(): void {
    this.until = 0;
    this.isScene = false;
  }
}

export const curtain = new Curtain();
