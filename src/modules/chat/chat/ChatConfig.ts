import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { ChatMsgType } from './ChatConst.ts';
import type { ChatMsg } from './messages.ts';

export interface EmojiRow {
  readonly id: number;
  /** Its name within texts. */
  readonly name_chi: string;
  /** Name of its picture. */
  readonly imgname: string;
  /** Place among the others. */
  readonly orid: number;
}

interface ChannelRow {
  /** A tab shows twice as many messages. */
  readonly recordcount: number;
  /** Milliseconds between two messages of the player. */
  readonly needtime: number;
  readonly needlevel?: number;
  readonly maxchar: number;
  readonly icon: string;
}

interface HornRow {
  /** Runs through the marquee, and seconds from one to the next. */
  readonly rolltime: number;
  readonly gaptime: number;
  readonly limitchar: number;
  /** Picture of its bubble. */
  readonly skin: string;
}

interface TemplateRow {
  readonly id: number;
  readonly noticecontent: string;
  /** Where a tap leads (`ViewMapingIndex`); without it, which `SharedKind` it loads. */
  readonly jump?: number;
  readonly type?: number;
  /** Of a notice: its runs through the marquee, seconds until it is over, and the notice that is over with it. */
  readonly times?: number;
  readonly lasts?: number;
  readonly ends?: number;
}

/** The tables of the chat. */
export const ChatConfig = {
  init: {} as Settings<'chat_init'>,
  /** Channels by `ChatChannel`. */
  base: {} as Rows<ChannelRow>,
  horn: {} as Rows<HornRow>,
  notice: {} as Rows<TemplateRow>,
  share: {} as Rows<TemplateRow>,
  autospeak: {} as Rows<TemplateRow>,
  /** Emojis by their names in texts, and by their ids. */
  emoji: {} as Rows<EmojiRow>,
  emoji2: {} as Rows<EmojiRow>,

  initConfig(tables: Tables): void {
    ChatConfig.init = settingsOf(tables, 'chat_init');
    ChatConfig.base = rowsOf(tables, 'chat_base');
    ChatConfig.horn = rowsOf(tables, 'chat_horn');
    ChatConfig.notice = rowsOf(tables, 'chat_notice');
    ChatConfig.share = rowsOf(tables, 'chat_share');
    ChatConfig.autospeak = rowsOf(tables, 'chat_auto_speak');
    ChatConfig.initEmojis(rowsOf<EmojiRow, 'chat_emo_new'>(tables, 'chat_emo_new'));
  },

  initEmojis(rows: Rows<EmojiRow>): void {
    const all = Object.values(rows);
    ChatConfig.emoji = Object.fromEntries(all.map((row) => [row.name_chi, row]));
    ChatConfig.emoji2 = Object.fromEntries(all.map((row) => [row.id, row]));
  },

  getEmojis: (): Rows<EmojiRow> => ChatConfig.emoji,
  getEmojiData: (name: string): EmojiRow | undefined => ChatConfig.emoji[name],

  getInitValue: (key: Setting<'chat_init'>): string => String(ChatConfig.init[key]?.value ?? ''),
  getHornDataByType: (type = 0): HornRow | undefined => ChatConfig.horn[type],
  getNoticeDataById: (id = 0): TemplateRow | undefined => ChatConfig.notice[id],
  getShareDataById: (id = 0): TemplateRow | undefined => ChatConfig.share[id],
  getAutoSpeakDataById: (id = 0): TemplateRow | undefined => ChatConfig.autospeak[id],

  templateOf({ t, temp, redRecord }: ChatMsg): TemplateRow | undefined {
    if (redRecord || t === ChatMsgType.SYSNOTICE) return ChatConfig.getNoticeDataById(temp);
    if (t === ChatMsgType.SHARE) return ChatConfig.getShareDataById(temp);
    return t === ChatMsgType.AUTOSPEAK ? ChatConfig.getAutoSpeakDataById(temp) : undefined;
  },

  mostLetters: (channel: number): number => ChatConfig.base[channel]?.maxchar ?? Number.POSITIVE_INFINITY,
  /** How many messages the tab of a channel shows. */
  mostShown: (channel: number): number => 2 * (ChatConfig.base[channel]?.recordcount ?? 15),

  /** Minutes. */
  getRedPacketSendTime: (): number => Number.parseInt(ChatConfig.getInitValue('giftNotice'), 10) / 60,
  /** The least and the most shares of a packet. */
  getRedPacketNumLimit: (): string[] => ChatConfig.getInitValue('giftLimit').split(':'),
};
