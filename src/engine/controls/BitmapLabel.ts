import { Part, type Size } from '../display/Part.ts';
import { Quad } from '../display/Quad.ts';
import { Container } from '../pixi.ts';
import { type BitmapFont, fontNamed, type Glyph, loadFont } from './bitmapFont.ts';

/** Numbers made of pictures, for what counts, ticks or flies up. A font holds `0-9 + - . , : / % x K M B`. */
export class BitmapLabel extends Part {
  private fontName = '';
  private shown = '';
  private lettersFont: BitmapFont | undefined;
  private readonly quads: Quad[] = [];
  private side: 'left' | 'center' | 'right' = 'left';

  constructor(text: string | number = '', font = '') {
    super(new Container());
    this.font = font;
    this.text = text;
  }

  /** A name that ends in `_fnt`. */
  get font(): string {
    return this.fontName;
  }
  set font(name: string) {
    if (name === this.fontName) return;
    this.fontName = name;
    this.use(fontNamed(name));
    if (!this.lettersFont && name !== '') void this.load(name);
  }

  get text(): string {
    return this.shown;
  }
  set text(value: string | number) {
    const text = String(value);
    if (text === this.shown) return;
    this.shown = text;
    this.invalidate();
  }

  get align(): 'left' | 'center' | 'right' {
    return this.side;
  }
  set align(side: 'left' | 'center' | 'right') {
    this.side = side;
    this.invalidate();
  }

  private async load(name: string): Promise<void> {
    const font = await loadFont(name);
    if (name === this.fontName && !this.node.destroyed) this.use(font);
  }

  private use(font: BitmapFont | undefined): void {
    this.lettersFont = font;
    this.invalidate();
  }

  private glyphs(): readonly Glyph[] {
    return [...this.shown].flatMap((letter) => this.lettersFont?.glyphs.get(letter) ?? []);
  }

  protected override measureContent(): Size {
    const width = this.glyphs().reduce((sum, { advance }) => sum + advance, 0);
    return { width, height: this.lettersFont?.lineHeight ?? 0 };
  }

  protected override arranged(width: number, height: number): void {
    const natural = this.measure();
    const room = width - natural.width;
    let pen = { left: 0, center: room / 2, right: room }[this.side];
    const top = (height - natural.height) / 2;
    const glyphs = this.glyphs();
    while (this.quads.length > glyphs.length) this.quads.pop()?.destroy();
    for (const [index, glyph] of glyphs.entries()) {
      const quad = this.quads[index] ?? this.newQuad();
      if (glyph.texture) quad.texture = glyph.texture;
      quad.cover(pen + glyph.left, top + glyph.top, glyph.width, glyph.height);
      pen += glyph.advance;
    }
  }

  private newQuad(): Quad {
    const quad = this.node.addChild(new Quad());
    this.quads.push(quad);
    return quad;
  }

  override destroy(): void {
    for (const quad of this.quads) quad.destroy();
    super.destroy();
  }
}
