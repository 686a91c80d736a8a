import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { ChatMsg } from './messages.ts';

type FunctionId<Form> = FunctionOf<'Chat', Form>;
type Without = FunctionId<() => void>;
type OfContact = FunctionId<(lord: number) => void>;

/** Functions of the module `Chat`, and what its store tells. */
export const ChatConst = {
  /** With the channel, the text, and for a private one its addressee. */
  CHAT_MSG_REQ: 2 as FunctionId<(channel: number, text: string, to?: number) => ServerRequest | undefined>,
  CHAT_PRIVATE_MSG_REQ: 4 as OfContact,
  /** The player sees the newest message of a conversation: it stays read at the next login. */
  seeNewest: 33 as OfContact,
  CHAT_LOAD_REQ: 6 as Without,
  CHAT_REPORT_REQ: 8 as FunctionId<(message: number, channel: number, cause: number) => void>,
  CHAT_HORN_REQ: 10 as FunctionId<(horn: number, text: string) => void>,
  /** Posts a row of `chat_share` with its values. `shared` is JSON that whoever taps the message gets. */
  CHAT_TEXT_SHARE_REQ: 12 as FunctionId<(channel: number, template: number, fill: Fill, shared?: string) => void>,
  /** Opens what a message shares. `kind` is the `type` of its template. */
  CHAT_SHARE_LOAD_REQ: 14 as FunctionId<(kind: number, channel: number, message: number, alliance?: number) => void>,
  CHAT_DEL_PRIVATE_REQ: 16 as OfContact,
  /** Opens the marquee if messages wait for it. */
  openHorningScrollingCheck: 27 as Without,
  /** The form for reporting a player comes if there is one of that name. */
  CHAT_REPORT_AVATAR_CHECK_REQ: 28 as FunctionId<(name: string) => void>,
  CHAT_REPORT_AVATAR_REQ: 30 as FunctionId<(lord: number, text: string, cause: number) => void>,

  /** The operator has withdrawn notices. */
  CHAT_MSG_PUSH: 1 as NoticeId,
  CHAT_PRIVATE_MSG_PUSH: 18 as NoticeId<[message: ChatMsg]>,
  /** Any message but a private one was stored; the next three name its tabs. */
  CHAT_PUBLIC_MSG_PUSH: 19 as NoticeId,
  WORLD_CHAT_MSG_PUSH: 20 as NoticeId,
  LEAGUE_CHAT_MSG_PUSH: 21 as NoticeId,
  CHAT_SYSTEM_MSG_PUSH: 22 as NoticeId,
  CHAT_CROSS_MSG_PUSH: 32 as NoticeId,
  REFRESH_CHAT_PRIVATE_REDDOT: 23 as NoticeId,
  /** A red packet waits for its fall. */
  CHAT_REDPACKET_MSG: 24 as NoticeId,
  /** Whether new messages lie below what the reader sees. */
  CHAT_NEWMSG_NOTICE: 25 as NoticeId<[areBelow: boolean]>,
  ADD_NEW_SCROLLING_MSG: 26 as NoticeId,
} as const;

/** Values for the "{0}", "{1}" … of a template. */
export type Fill = readonly (string | number)[];

/** Channels whose messages come from several servers. */
export const CrossChatChannel: readonly number[] = [15, 16, 17];

export const ChatMsgType = {
  PLAYER: 1,
  SYSNOTICE: 2,
  SHARE: 3,
  HORN: 4,
  /** A notice of the game's operator. */
  WEBNOTICE: 5,
  REDPACKET: 6,
  AUTOSPEAK: 7,
  MoonCake: 8,
} as const;

export const RedPacketState = { CANGET: 1, HAVEGOT: 2, GOTALL: 3, EXPIRED: 4 } as const;

/** What a task banner tells of. */
export const AnnouncementType = { MainMission: 1, DailyMission: 2, AchiMission: 3, PlotMission: 4 } as const;
export type AnnouncementType = (typeof AnnouncementType)[keyof typeof AnnouncementType];

/** What a tap on a message loads. The server's own shares take the row of `chat_share` with that id. */
export const SharedKind = {
  gear: 1,
  hero: 2,
  report: 3,
  place: 4,
  war: 5,
  artifact: 6,
  book: 7,
  armor: 8,
  wings: 9,
  soul: 10,
  teamWar: 11,
  godsuit: 12,
  device: 13,
} as const;
export type SharedKind = (typeof SharedKind)[keyof typeof SharedKind];

/** Greatest width of the text in a bubble. */
export const CHAT_MAX_WIDTH = 380;
