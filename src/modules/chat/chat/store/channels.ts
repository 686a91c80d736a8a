import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { NoticeId } from '#framework/Notice.ts';
import { ChatConst } from '../ChatConst.ts';

const { WORLD, LEAGUE, SYSTEM } = ChatChannel;

const mixed: Readonly<Record<number, readonly number[] | undefined>> = {
  [ChatChannel.WORLDLEAGUE]: [WORLD, LEAGUE],
  [ChatChannel.PUBLIC]: [WORLD, LEAGUE, SYSTEM],
  [ChatChannel.WORLDSYSTEM]: [WORLD, SYSTEM],
  [ChatChannel.LEAGUESYSTEM]: [LEAGUE, SYSTEM],
};

/** The tabs that show a channel's messages, each by its own channel. */
export const tabsOf = (channel: number): readonly number[] => mixed[channel] ?? [channel];

/** What tells a tab of a new message. */
export function noticeOfTab(tab: number): NoticeId {
  if (tab === WORLD) return ChatConst.WORLD_CHAT_MSG_PUSH;
  if (tab === LEAGUE) return ChatConst.LEAGUE_CHAT_MSG_PUSH;
  return tab === SYSTEM ? ChatConst.CHAT_SYSTEM_MSG_PUSH : ChatConst.CHAT_CROSS_MSG_PUSH;
}

/** The tab on which the chat opens for a message of that channel. */
export function viewOfChannel(channel: number): number {
  if (channel === LEAGUE) return ViewConst.LeagueChat;
  if (channel === ChatChannel.PRIVATE) return ViewConst.PrivateChat;
  if (channel === ChatChannel.CentralPlains || channel === ChatChannel.BOAT) return ViewConst.CrossChat;
  return tabsOf(channel).includes(SYSTEM) ? ViewConst.SystemChat : ViewConst.WorldChat;
}
