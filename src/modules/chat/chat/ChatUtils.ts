import { showWithEmojis } from '#common/emoji/showWithEmojis.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { filled } from '#common/text/templates.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { ChatConfig, type EmojiRow } from './ChatConfig.ts';
import { ChatMsgType } from './ChatConst.ts';
import type { ChatMsg } from './messages.ts';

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
  transformForImgText: showWithEmojis,

  /** A message's text as markup. Of free texts only the operator's keep theirs. */
  getMsgContent(message: ChatMsg): string {
    const { msg, t } = message;
    if (msg) return (t === ChatMsgType.WEBNOTICE ? msg : escapeMarkup(msg)).replaceAll('\n', '\\n');
    return filled(ChatConfig.templateOf(message)?.noticecontent ?? '', valuesOf(message)).replaceAll('\\n', '\n');
  },

  /** With blanks in place of line breaks, whether real or written out. */
  inOneLine: (text: string): string => text.replace(/\\n|\n/g, ' '),
};
