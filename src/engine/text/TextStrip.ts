import type { ImageSource } from '../pixi.ts';

/** Whoever shows a text of a strip. */
export interface Shown {
  /** Asks for being painted anew. */
  redraw(): void;
}

/**
 * A picture with all texts that were painted for one frame: a picture for each would cost more than the painting. It is
 * freed when none of them is shown any more.
 */
export class TextStrip {
  /** With the pixels that each takes. */
  private readonly texts = new Map<Shown, number>();
  private used = 0;

  constructor(readonly source: ImageSource) {}

  add(text: Shown, pixels: number): void {
    this.texts.set(text, pixels);
    this.used += pixels;
  }

  forget(text: Shown): void {
    this.used -= this.texts.get(text) ?? 0;
    this.texts.delete(text);
    if (this.texts.size === 0) this.source.destroy();
    // A few texts must not keep the room of many: they move to the next strip.
    else if (this.used < (this.source.pixelWidth * this.source.pixelHeight) / 8) {
      for (const other of this.texts.keys()) other.redraw();
    }
  }
}
