import type { ImageSource } from '../pixi.ts';

/** A label that shows a text of the strip. */
interface Shown {
  /** Asks for being painted anew. */
  redraw(): void;
}

/** Pixels of all strips that are kept though nobody shows their texts: those of the screens made ahead, and of some that were closed. */
const mostIdle = 5.5 * 2 ** 20;
/** Most pixels in the strip of a clock or a count, which is painted by itself whenever it changes. */
const mostSmall = 2 ** 14;
/** The first goes first. */
let idle = new Set<TextStrip>();

/**
 * A picture with all texts that were painted for one frame: a picture for each would cost more than the painting. When none of
 * them is shown any more it stays for a while, since screens are often opened again.
 */
export class TextStrip {
  /** The picture of a strip was freed. The drawing library still goes on to bind it, until it has sorted all parts anew. */
  static hasFreed = false;
  /** Labels that show a text of the strip, with the pixels that each takes. */
  private readonly texts = new Map<Shown, number>();
  private used = 0;
  /** The labels that show its last texts have been asked to leave the strip. */
  private isLeft = false;
  private isFreed = false;

  constructor(readonly source: ImageSource) {}

  private get pixels(): number {
    return this.source.pixelWidth * this.source.pixelHeight;
  }

  /** Whether others may show its texts, too. */
  get isOpen(): boolean {
    return !this.isLeft && !this.isFreed;
  }

  add(text: Shown, pixels: number): void {
    this.texts.set(text, pixels);
    this.used += pixels;
    idle.delete(this);
  }

  forget(text: Shown): void {
    this.used -= this.texts.get(text) ?? 0;
    this.texts.delete(text);
    if (this.texts.size === 0) this.rest();
    // A few texts must not keep the room of many: they move to the next strip.
    else if (!this.isLeft && this.used < this.pixels / 8) {
      this.isLeft = true;
      for (const other of this.texts.keys()) other.redraw();
    }
  }

  /**
   * Nobody shows its texts, or nobody does yet: then they belong to a screen that is less likely to open than all for which texts
   * were painted before it.
   */
  rest(isAhead = false): void {
    this.isLeft = false;
    idle = new Set(isAhead ? [this, ...idle] : [...idle, this]);
    let pixels = 0;
    for (const strip of idle) pixels += strip.pixels;
    for (const strip of idle) {
      if (pixels <= mostIdle) return;
      pixels -= strip.pixels;
      strip.free();
    }
  }

  private free(): void {
    idle.delete(this);
    this.isFreed = true;
    this.source.destroy();
    TextStrip.hasFreed = true;
  }

  /**
   * The picture of the strip that was left last, if that was a small one: what changes all the time is painted onto the same
   * picture, or the drawing library would sort all parts anew for another one.
   */
  static takeSmall(): ImageSource | undefined {
    const last = [...idle].at(-1);
    if (!last || last.pixels > mostSmall) return undefined;
    idle.delete(last);
    last.isFreed = true;
    return last.source;
  }

  /** Frees all that are kept for later: they are painted for another density, or lost with the graphics card's memory. */
  static freeIdle(): void {
    for (const strip of idle) strip.free();
  }
}
