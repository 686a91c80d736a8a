import { ColorUtils } from '#common/look/ColorUtils.ts';
import { filled, readable } from '#common/text/templates.ts';
import type { PictureLabel } from '#engine/controls/PictureLabel.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { ChatConfig, type EmojiRow } from './ChatConfig.ts';
import { ChatMsgType } from './ChatConst.ts';
import type { ChatMsg } from './messages.ts';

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

/** Values of a template are names and the like, which players have written. */
function valuesOf({ f = [], q }: ChatMsg): string[] {
  return f.map((value, at) => {
    const text = escapeMarkup(String(value));
    return q?.[at] ? `<font color='${ColorUtils.getColorValueByQuality(q[at])}'>${text}</font>` : text;
  });
}

/** What the chat makes of texts, and texts of it. */
export const ChatUtils = {
  /** Writes an emoji at the end of a text. */
  insertEmoji(input: { text: string }, { name_chi }: Pick<EmojiRow, 'name_chi'>): void {
    input.text += `@${name_chi}#`;
  },

  /** Shows markup with its emojis. What players wrote must have gone through `escapeMarkup`. */
  transformForImgText(markup: string, label: PictureLabel): void {
    label.textFlow = readable(markup).flatMap(withEmojis);
  },

  /** A message's text as markup. Of free texts only the operator's keep theirs. */
  getMsgContent(message: ChatMsg): string {
    const { msg, t } = message;
    if (msg) return (t === ChatMsgType.WEBNOTICE ? msg : escapeMarkup(msg)).replaceAll('\n', '\\n');
    return filled(ChatConfig.templateOf(message)?.noticecontent ?? '', valuesOf(message)).replaceAll('\\n', '\n');
  },

  /** Without line breaks, whether real or written out. */
  inOneLine: (text: string): string => text.replace(/\\n|\n/g, ''),
};
