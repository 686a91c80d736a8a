import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { myLeagueId } from './neighbours.ts';

/** Calls the alliance to a war in its chat: template 78 to an attack, 79 to a defence. */
export function askForHelp(template: 78 | 79, name: string, wid: number | undefined): void {
  const call = [ChatChannel.LEAGUE, template, [name], JSON.stringify({ wid })] as const;
  if (myLeagueId()) App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.CHAT_TEXT_SHARE_REQ, ...call);
  else say(3130);
}
