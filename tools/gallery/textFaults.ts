import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';

/** Four digits without a comma (but for years), "Lv.7" and "*3": other parts write them through `common/text/numbers.ts`. */
const otherForms = /(?<![\d.,:#])(?!20[2-3]\d(?!\d))\d{4,}(?![\d:])|Lv\.\d|\*\d/;

function faultOf(label: Label): string | undefined {
  const text = label.placedText();
  if (!text || label.text === '') return undefined;
  if (otherForms.test(label.text)) return 'written otherwise';
  if (text.cut) return 'cut';
  const pieces = text.lines.flatMap((line) => line.pieces);
  if (pieces.some(({ run, size }) => size < (run?.size ?? label.style.size) - 0.1)) return 'squeezed';
  // Below its last letters a text has room that nobody sees.
  const { lines, size } = label.style;
  return lines && text.height > label.height + size / 3 ? 'higher than its box' : undefined;
}

/** Texts on the screen that have not the room they need. */
export function textFaults(part: Part): string[] {
  if (!part.isSeen) return [];
  const own = part instanceof Label ? faultOf(part) : undefined;
  const below = part instanceof Group ? part.children.flatMap(textFaults) : [];
  return own ? [`${own}: ${(part as Label).text.replaceAll('\n', ' ')}`, ...below] : below;
}
