import type { EmojiRow } from './ChatConfig.ts';

/** What the chat makes of texts, and texts of it. */
export const ChatUtils = {
  /** Writes an emoji at the end of a text. */
  insertEmoji(input: { text: string }, { name_chi }: Pick<EmojiRow, 'name_chi'>): void {
    input.text += `@${name_chi}#`;
  },
};
