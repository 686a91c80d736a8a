import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

export interface EmojiRow {
  readonly id: number;
  /** Its name within texts. */
  readonly name_chi: string;
  /** Name of its picture. */
  readonly imgname: string;
  /** Place among the others. */
  readonly orid: number;
}

/** The tables of the chat. */
export const ChatConfig = {
  /** By their names in texts, and by their ids. */
  emoji: {} as Rows<EmojiRow>,
  emoji2: {} as Rows<EmojiRow>,

  initConfig(tables: Tables): void {
    ChatConfig.initEmojis(rowsOf<EmojiRow>(tables, 'chat_emo_new'));
  },

  initEmojis(rows: Rows<EmojiRow>): void {
    const all = Object.values(rows);
    ChatConfig.emoji = Object.fromEntries(all.map((row) => [row.name_chi, row]));
    ChatConfig.emoji2 = Object.fromEntries(all.map((row) => [row.id, row]));
  },

  getEmojis: (): Rows<EmojiRow> => ChatConfig.emoji,

  getEmojiData: (name: string): EmojiRow | undefined => ChatConfig.emoji[name],
};
