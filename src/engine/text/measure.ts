import { cssFont, type Face } from './fonts.ts';

/** Width of a text at size 100. Without a browser there are no fonts: then a table of widths stands in. */
export type Ruler = (text: string, face: Face) => number;

/** Both cost far more than a look into a table: setting a font, and measuring with it. */
let context: CanvasRenderingContext2D | undefined;
let currentFont = '';
const known = new Map<string, number>();
const mostKnown = 5000;

function browserRuler(text: string, face: Face): number {
  const key = `${face.font}${face.weight}${text}`;
  const width = known.get(key);
  if (width !== undefined) return width;
  context ??= document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const font = cssFont(face, 100);
  if (font !== currentFont) context.font = font;
  currentFont = font;
  const measured = context.measureText(text).width;
  if (known.size >= mostKnown) known.clear();
  known.set(key, measured);
  return measured;
}

/** Fonts have come, or others than before: what was measured no longer holds. */
export function forgetWidths(): void {
  known.clear();
  currentFont = '';
}

/** Chinese letters are as wide as high, others about half. */
const roughRuler: Ruler = (text) => {
  let width = 0;
  for (const letter of text) width += (letter.codePointAt(0) ?? 0) > 0x2e7f ? 100 : 48;
  return width;
};

let ruler: Ruler = typeof document === 'undefined' ? roughRuler : browserRuler;

export function useRuler(other: Ruler): void {
  ruler = other;
}

export const textWidth = (text: string, face: Face, size: number): number =>
  text === '' ? 0 : (ruler(text, face) * size) / 100;
