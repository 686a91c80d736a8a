import type { PictureLabel } from '#engine/controls/PictureLabel.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { ChatConfig } from '#modules/chat/chat/ChatConfig.ts';
import { readable } from '../text/templates.ts';

const emojiCode = /(@[\u4e00-\u9fa5\w ]+#)/;
/** The side of an emoji within a text. */
const EmojiWidth = 30;

function withEmojis(run: TextRun): TextRun[] {
  // Every second piece is a code.
  return run.text.split(emojiCode).flatMap((text, at) => {
    const picture = at % 2 === 1 ? ChatConfig.getEmojiData(text.slice(1, -1))?.imgname : undefined;
    if (picture) return { text: '', picture, size: EmojiWidth };
    return text === '' ? [] : { ...run, text };
  });
}

/** Shows markup with its emojis. What players wrote must have gone through `escapeMarkup`. */
export function showWithEmojis(markup: string, label: PictureLabel): void {
  label.textFlow = readable(markup).flatMap(withEmojis);
}
