import type { Label } from '../display/Label.ts';
import { ImageSource, Rectangle, Texture } from '../pixi.ts';
import type { ArrangedText } from './arrangeText.ts';
import { bleed, paintText } from './drawText.ts';
import type { TextStyle } from './looks.ts';

/** In pixels. */
const width = 1024;
const leastHeight = 256;
/** Between two texts, so that none shows at the edge of another. */
const gap = 2;

/** Sheets on which something was painted since they were handed to the graphics card. */
export const paintedSheets = new Set<TextSheet>();

/**
 * Many short texts in one picture. Each texture that a frame uses costs time: a map gives its names a sheet of their own
 * (`Label.sheet`), and draws them all at once. A text that changes is painted beside the others; when there is no room
 * left, all are painted anew.
 */
export class TextSheet {
  /** With the area that each takes. */
  private readonly labels = new Map<Label, number>();
  private context: CanvasRenderingContext2D | undefined;
  private source: ImageSource | undefined;
  private density = 0;
  private readonly pen = { x: 0, y: 0, line: 0 };

  /** Gives the texture of a text, which shows from the next frame on. Without a browser nothing is painted. */
  paint(label: Label, text: ArrangedText, style: TextStyle, density: number): Texture | undefined {
    if (typeof document === 'undefined' || text.width === 0) return undefined;
    const edge = bleed(style);
    const across = Math.ceil((text.width + edge * 2) * density);
    const down = Math.ceil((text.height + edge * 2) * density);
    if (density !== this.density || !this.hasRoom(across, down)) this.begin(density, across * down);
    const { context, source, pen } = this;
    if (!context || !source) return undefined;
    context.setTransform(1, 0, 0, 1, pen.x, pen.y);
    paintText(context, text, style, density);
    const frame = new Rectangle(pen.x / density, pen.y / density, across / density, down / density);
    pen.x += across + gap;
    pen.line = Math.max(pen.line, down + gap);
    this.labels.set(label, (across + gap) * (down + gap));
    paintedSheets.add(this);
    return new Texture({ source, frame });
  }

  /** Moves the pen to the next row where that is needed. */
  private hasRoom(across: number, down: number): boolean {
    const { pen, context } = this;
    if (pen.x + across > width) Object.assign(pen, { x: 0, y: pen.y + pen.line, line: 0 });
    return pen.y + down <= (context?.canvas.height ?? 0);
  }

  /** A clean sheet, large enough for all texts that there are, twice over. */
  private begin(density: number, more: number): void {
    const area = [...this.labels.values()].reduce((sum, each) => sum + each, more);
    let height = leastHeight;
    while (height * width < area * 2) height *= 2;
    for (const label of [...this.labels.keys()]) {
      label.release();
      label.redraw();
    }
    this.source?.destroy();
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    this.context = canvas.getContext('2d', { willReadFrequently: true }) ?? undefined;
    this.source = new ImageSource({
      resource: canvas,
      resolution: density,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGarbageCollect: false,
    });
    this.density = density;
    Object.assign(this.pen, { x: 0, y: 0, line: 0 });
  }

  /** The label shows something else, or nothing. */
  forget(label: Label): void {
    this.labels.delete(label);
    if (this.labels.size > 0) return;
    this.context?.reset();
    Object.assign(this.pen, { x: 0, y: 0, line: 0 });
  }

  /** Hands what was painted to the graphics card. */
  flush(): void {
    paintedSheets.delete(this);
    this.source?.update();
  }
}
