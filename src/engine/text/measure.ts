import { cssFont, type Face } from './fonts.ts';

/** Width of a text at size 100. Without a browser there are no fonts: then a table of widths stands in. */
export type Ruler = (text: string, face: Face) => number;

type Context = CanvasRenderingContext2D;

let context: Context | undefined;

function browserRuler(text: string, face: Face): number {
  context ??= document.createElement('canvas').getContext('2d') as Context;
  const font = cssFont(face, 100);
  if (context.font !== font) context.font = font;
  return context.measureText(text).width;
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
