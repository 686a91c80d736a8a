import { Rectangle, Texture } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';

export interface Glyph {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Where its cell stands from the pen, and how far the pen moves on. */
  readonly left: number;
  readonly top: number;
  readonly advance: number;
  texture?: Texture;
}

export interface BitmapFont {
  readonly lineHeight: number;
  readonly glyphs: ReadonlyMap<string, Glyph>;
}

const fonts = new Map<string, BitmapFont>();

/** Reads the text format of bitmap fonts: lines of a word and `key=value` pairs. */
function parseFont(text: string): BitmapFont {
  let lineHeight = 0;
  const glyphs = new Map<string, Glyph>();
  for (const line of text.split('\n')) {
    const values = Object.fromEntries(
      [...line.matchAll(/(\w+)=(-?\d+)/g)].map(([, key = '', value]) => [key, Number(value)]),
    );
    const { id, x = 0, y = 0, width = 0, height = 0, xoffset = 0, yoffset = 0, xadvance = 0 } = values;
    if (line.startsWith('common ')) lineHeight = values.lineHeight ?? 0;
    if (!line.startsWith('char ') || id === undefined) continue;
    glyphs.set(String.fromCodePoint(id), { x, y, width, height, left: xoffset, top: yoffset, advance: xadvance });
  }
  return { lineHeight, glyphs };
}

/** The font of a name such as `fight_baoji_fnt`, with its picture; absent if one of them can't be loaded. */
export async function loadFont(name: string): Promise<BitmapFont | undefined> {
  const known = fonts.get(name);
  if (known) return known;
  const [text, picture] = await Promise.all([
    resources.loadUntilThere<string>(name, 'text'),
    resources.loadPicture(name.replace(/_fnt$/, '_png')),
  ]);
  if (text === undefined || !picture) return undefined;
  const font = parseFont(text);
  for (const glyph of font.glyphs.values()) glyph.texture = cut(picture.texture, glyph);
  fonts.set(name, font);
  return font;
}

export const fontNamed = (name: string): BitmapFont | undefined => fonts.get(name);

/** One glyph of the sheet, whose clear edges the build may have cut off. */
function cut({ source, frame, trim, orig }: Texture, { x, y, width, height }: Glyph): Texture {
  const kept = trim ?? new Rectangle(0, 0, orig.width, orig.height);
  const [left, top] = [Math.max(x, kept.x), Math.max(y, kept.y)];
  const wide = Math.min(x + width, kept.x + kept.width) - left;
  const tall = Math.min(y + height, kept.y + kept.height) - top;
  if (wide <= 0 || tall <= 0) return Texture.EMPTY;
  return new Texture({
    source,
    frame: new Rectangle(frame.x + left - kept.x, frame.y + top - kept.y, wide, tall),
    orig: new Rectangle(0, 0, width, height),
    trim: new Rectangle(left - x, top - y, wide, tall),
  });
}
