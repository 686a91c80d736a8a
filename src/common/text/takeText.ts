import { parseMarkup } from '#engine/text/markup.ts';
import { say } from '../tips/say.ts';
import { isBlank } from './isBlank.ts';

function isMarkup(text: string): boolean {
  try {
    parseMarkup(text);
    return true;
  } catch {
    return false;
  }
}

/** What the player has written, without signs that can't be sent. If nothing is left, or no label could show it, a toast says so. */
export function takeText(input: { text: string }): string | undefined {
  const text = input.text.replace(/[\u{10000}-\u{10ffff}][\ufe0f\u200d]*/gu, '');
  input.text = text;
  if (isBlank(text)) say(1006);
  else if (!isMarkup(text)) say(1023);
  else return text;
  return undefined;
}
