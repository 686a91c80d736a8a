import { cssFont, type Face, knownSize } from './fonts.ts';

/** Width of a text at `knownSize`. Without a browser there are no fonts: then a table of widths stands in. */
type Ruler = (text: string, face: Face) => number;

/** Setting a font and measuring with it both cost far more than a look into a table. */
let context: CanvasRenderingContext2D | undefined;
let currentFont = '';

function measured(text: string, face: Face): number {
  context ??= document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const font = cssFont(face, knownSize);
  if (font !== currentFont) context.font = font;
  currentFont = font;
  return context.measureText(text).width;
}

/** Texts in which the room of a letter depends only on the one behind it. */
const plain = /^[\u0020-\u024f\u2010-\u2122]*$/;
/** Room of a letter before another one, by the codes of both: a few hundred pairs make up all texts. */
const newPairs = () => ({
  body: { 700: new Map<number, number>(), 800: new Map<number, number>() },
  title: { 700: new Map<number, number>(), 800: new Map<number, number>() },
});
let pairs = newPairs();
/** Grows whenever widths that were measured before no longer hold. */
export let widthsVersion = 0;
/** Widths of all other texts. */
const others = new Map<string, number>();
const mostOthers = 5000;

/** Width of the letter at that place, before the next one. */
function roomOf(text: string, at: number, face: Face): number {
  const rooms = pairs[face.font][face.weight];
  const pair = text.charCodeAt(at) * 0x10000 + (text.charCodeAt(at + 1) || 0);
  const known = rooms.get(pair);
  if (known !== undefined) return known;
  const next = text.charAt(at + 1);
  const room = measured(text.charAt(at) + next, face) - (next === '' ? 0 : roomOf(next, 0, face));
  rooms.set(pair, room);
  return room;
}

function browserRuler(text: string, face: Face): number {
  if (!plain.test(text)) return otherWidth(text, face);
  let width = 0;
  for (let at = 0; at < text.length; at++) width += roomOf(text, at, face);
  return width;
}

function otherWidth(text: string, face: Face): number {
  const key = `${face.font}${face.weight}${text}`;
  const known = others.get(key);
  if (known !== undefined) return known;
  const width = measured(text, face);
  if (others.size >= mostOthers) others.clear();
  others.set(key, width);
  return width;
}

/** Fonts have come, or others than before: what was measured no longer holds. */
export function forgetWidths(): void {
  pairs = newPairs();
  others.clear();
  currentFont = '';
  widthsVersion++;
}

/** Chinese letters are as wide as high, others about half. */
const roughRuler: Ruler = (text) => {
  let width = 0;
  for (const letter of text) width += (letter.codePointAt(0) ?? 0) > 0x2e7f ? 100 : 48;
  return width;
};

const ruler: Ruler = typeof document === 'undefined' ? roughRuler : browserRuler;

export const textWidth = (text: string, face: Face, size: number): number =>
  text === '' ? 0 : (ruler(text, face) * size) / knownSize;
