import { Log } from '#engine/Log.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import type { TextRun } from '#engine/text/TextRun.ts';

/** Each value takes the place of the first "{0}", "{1}" ... that has its number. */
export const filled = (template: string, values: readonly unknown[] = []): string =>
  // A function, because a text with "$&" in it would mean something to `replace`.
  values.reduce<string>((text, value, at) => text.replace(`{${at}}`, () => String(value)), template);

/** Runs for a label. Markup that cannot be read is shown as it stands: one bad text must not cost the screen. */
export function readable(markup: string): readonly TextRun[] {
  try {
    return parseMarkup(markup);
  } catch (error) {
    Log.trace('A text is shown with its markup:', error);
    return markup === '' ? [] : [{ text: markup }];
  }
}

/** A piece of markup with a colour, a size or both. */
export function toHtmlStr(text: string | number, colour?: string | number, size?: string | number): string {
  return `<font${size ? ` size=${size}` : ''}${colour ? ` color=${colour}` : ''}>${text}</font>`;
}
