import type { TouchEvent, TouchType } from '../input/touch.ts';
import { Texture } from '../pixi.ts';
import { arrangeOnce, fitOnce } from '../text/arrangeOnce.ts';
import { type ArrangedText, alike, type Line } from '../text/arrangeText.ts';
import type { Colour } from '../text/colour.ts';
import { changedStyle, lookOf, type TextStyle } from '../text/looks.ts';
import { parseMarkup } from '../text/markup.ts';
import { bleed } from '../text/paintText.ts';
import { sameRuns, type TextRun } from '../text/TextRun.ts';
import type { TextStrip } from '../text/TextStrip.ts';
import type { Place } from './InSight.ts';
import { Part, type Size } from './Part.ts';
import type { Quad } from './Quad.ts';
import { newQuad } from './spareNodes.ts';
import { waitingLabels } from './waitingLabels.ts';

declare module './Part.ts' {
  interface PartEvents {
    /** A tap on a run of text with a link; carries the link. */
    link: string;
  }
}

interface PictureGap extends Place {
  readonly source: string;
  readonly size: number;
}

/**
 * Text. One line is centred on the label's height and made to fit its width: first smaller, then cut with "…". With
 * `lines` in its look it wraps and starts at the top, with `middle` it wraps and stays centred.
 */
export class Label extends Part {
  private runs: readonly TextRun[] = [];
  private plain = '';
  /** What `markup` was last, and its runs: the same text again costs nothing. */
  private marked: { readonly value: string; readonly runs: readonly TextRun[] } | undefined;
  private base = lookOf('');
  private changes: Partial<TextStyle> = {};
  /** What the look and all changes to it come to. */
  style: TextStyle = this.base;
  private lookWords = '';
  private arrangedText: ArrangedText | undefined;
  private lines: { readonly width: number | undefined; readonly text: ArrangedText } | undefined;
  private limit = Number.POSITIVE_INFINITY;
  private shrink = 0.85;

  declare node: Quad;
  private strip: TextStrip | undefined;
  private painted: ArrangedText | undefined;
  private origin: Place = { x: 0, y: 0 };

  constructor(text = '', look = '') {
    super(newQuad());
    this.look = look;
    this.text = text;
  }

  /** Plain text. */
  get text(): string {
    return this.plain;
  }
  set text(value: string | number) {
    const text = String(value);
    if (this.plain === text && this.runs.length <= 1 && this.runs[0]?.text === text) return;
    this.textFlow = text === '' ? [] : [{ text }];
  }

  /** Text whose stretches differ in colour, size or underline. */
  get textFlow(): readonly TextRun[] {
    return this.runs;
  }
  set textFlow(runs: readonly TextRun[]) {
    // Screens write all their texts again at each notice, and mostly the same ones.
    if (sameRuns(runs, this.runs)) return;
    this.runs = runs;
    this.plain = runs.map((run) => run.text).join('');
    this.changed();
  }

  /** Text with markup, as the language table holds it. */
  set markup(value: string) {
    if (value === this.marked?.value && this.runs === this.marked.runs) return;
    this.textFlow = parseMarkup(value);
    this.marked = { value, runs: this.runs };
  }

  /** Words that say how the text looks: see `text/looks.ts`. */
  get look(): string {
    return this.lookWords;
  }
  set look(words: string) {
    if (words === this.lookWords) return;
    this.lookWords = words;
    this.base = lookOf(words);
    this.restyle(this.changes);
  }

  get colour(): Colour {
    return this.style.colour;
  }
  set colour(colour: Colour) {
    if (colour !== this.style.colour) this.restyle({ colour });
  }

  get size(): number {
    return this.style.size;
  }
  set size(size: number) {
    if (size !== this.style.size) this.restyle({ size });
  }

  get align(): TextStyle['align'] {
    return this.style.align;
  }
  set align(align: TextStyle['align']) {
    if (align !== this.style.align) this.restyle({ align });
  }

  /** Colour of the line round the letters, whose width the look gives. */
  set outlineColour(outlineColour: Colour) {
    this.restyle({ outlineColour });
  }

  /** The most lines that are shown; what is beyond ends in "…". */
  set mostLines(value: number) {
    this.limit = value;
    this.changed();
  }

  /** How small a line may become, as a share of its size, before it is cut. */
  set leastScale(value: number) {
    this.shrink = value;
    this.changed();
  }

  private restyle(change: Partial<TextStyle>): void {
    if (change !== this.changes) this.changes = { ...this.changes, ...change };
    const style = changedStyle(this.base, this.changes);
    if (style === this.style) return;
    this.style = style;
    this.changed();
  }

  /** Its fonts have changed: letters have other widths now. */
  remeasure(): void {
    this.changed();
  }

  private changed(): void {
    this.arrangedText = undefined;
    this.lines = undefined;
    // In a box that does not depend on the text it concerns nobody else: clocks tick on every screen.
    const isBoxGiven = typeof this.wishedWidth === 'number' && typeof this.wishedHeight === 'number';
    if (!this.dirty && (isBoxGiven || !this.wasMeasured)) this.natural = undefined;
    else this.invalidate();
    this.redraw();
  }

  // ---- size ----

  protected override measureContent(width: number | undefined): Size {
    const text = this.style.lines ? this.wrapped(width) : this.whole();
    return { width: Math.ceil(text.width), height: Math.ceil(text.height) };
  }

  /** Mostly a label gets the width for which it was measured. */
  private wrapped(width: number | undefined): ArrangedText {
    if (!this.lines || this.lines.width !== width)
      this.lines = { width, text: arrangeOnce(this.runs, this.style, width, this.limit) };
    return this.lines.text;
  }

  /** In one line, however long it is. */
  private whole(): ArrangedText {
    this.lines ??= { width: undefined, text: arrangeOnce(this.runs, this.style) };
    return this.lines.text;
  }

  protected override arranged(width: number): void {
    const { runs, style, shrink } = this;
    const text = style.lines ? this.wrapped(width) : fitOnce(runs, style, width, shrink, this.whole());
    // A label that only moves in its box is not painted again.
    if (!this.arrangedText || !alike(text, this.arrangedText)) this.arrangedText = text;
    this.snap();
  }

  // ---- drawing ----

  /** Painted just before the next frame that shows it. */
  redraw(): void {
    this.painted = undefined;
    this.snap();
  }

  /** The label may have moved by less than a pixel of the screen: then its letters would be blurred. */
  snap(): void {
    if (this.onStage) waitingLabels.add(this);
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (onStage) this.redraw();
    else this.release();
  }

  /**
   * For labels that look as their surroundings ask: called before each painting, when these stand in their places. The change
   * is made when all have been asked.
   */
  adapted?(): (() => void) | undefined;

  /** The text, if it has to be painted. What was painted before is freed then. `origin` is where the label stands. */
  textToPaint(density: number, origin: Place): ArrangedText | undefined {
    this.origin = origin;
    this.settle();
    this.placedText();
    waitingLabels.delete(this);
    if (this.painted && this.painted === this.arrangedText) {
      this.cover(density);
      return undefined;
    }
    const { arrangedText: text } = this;
    this.release();
    return text;
  }

  /** The text has been painted, with the room round it. */
  showPainted(texture: Texture, strip: TextStrip, density: number): void {
    this.painted = this.arrangedText;
    this.strip = strip;
    this.node.texture = texture;
    this.cover(density);
  }

  private cover(density: number): void {
    const { node, painted, origin } = this;
    if (!painted) return;
    const edge = bleed(this.style);
    const { x, y } = this.corner(painted);
    const onPixel = (at: number, from: number) => Math.round((from + at) * density) / density - from;
    const { width, height } = node.texture;
    node.cover(onPixel(x - edge, origin.x), onPixel(y - edge, origin.y), width, height);
  }

  /** Another text in the same box is placed only when somebody asks for it. */
  placedText(): ArrangedText | undefined {
    if (!this.arrangedText) this.arranged(this.boxWidth);
    return this.arrangedText;
  }

  /** Where the text stands in the label's box. */
  private corner(text: ArrangedText): { x: number; y: number } {
    const room = this.boxWidth - text.width;
    const x = { left: 0, center: room / 2, right: room }[this.style.align];
    const { lines, middle } = this.style;
    return { x, y: lines && !middle ? 0 : (this.boxHeight - text.height) / 2 };
  }

  /** Where the runs that are pictures have their gaps in the label's box, as it was last arranged. */
  pictureGaps(): PictureGap[] {
    const text = this.placedText();
    if (!text) return [];
    const corner = this.corner(text);
    return text.lines.flatMap((line) =>
      line.pieces.flatMap(({ run, x, size }) => {
        if (!run?.picture) return [];
        const y = corner.y + line.top + (line.height - size) / 2;
        return { source: run.picture, x: corner.x + this.indentOf(line, text) + x, y, size };
      }),
    );
  }

  private indentOf(line: Line, { width }: ArrangedText): number {
    return { left: 0, center: (width - line.width) / 2, right: width - line.width }[this.style.align];
  }

  /** Frees what was painted. */
  release(): void {
    waitingLabels.delete(this);
    this.painted = undefined;
    const { texture } = this.node;
    if (texture === Texture.EMPTY) return;
    this.node.texture = Texture.EMPTY;
    texture.destroy();
    this.strip?.forget(this);
    this.strip = undefined;
  }

  override destroy(): void {
    this.release();
    super.destroy();
  }

  // ---- links ----

  override takesTouch(x: number, y: number): boolean {
    return (this.hears('link') && this.linkAt(x, y) !== undefined) || super.takesTouch(x, y);
  }

  /** The link at a point of the label, with a little room round the letters. */
  linkAt(x: number, y: number): string | undefined {
    const text = this.placedText();
    if (!text) return undefined;
    const corner = this.corner(text);
    for (const line of text.lines) {
      const indent = this.indentOf(line, text);
      const top = corner.y + line.top;
      if (y < top - 8 || y > top + line.height + 8) continue;
      const piece = line.pieces.find(
        (each) =>
          each.run?.link !== undefined &&
          x >= corner.x + indent + each.x - 8 &&
          x <= corner.x + indent + each.x + each.width + 8,
      );
      if (piece) return piece.run?.link;
    }
    return undefined;
  }

  override touched(type: TouchType, event: TouchEvent): void {
    const link = type === 'tap' && this.hears('link') ? this.linkAt(event.localX, event.localY) : undefined;
    if (link !== undefined) this.emit('link', link);
    super.touched(type, event);
  }
}
