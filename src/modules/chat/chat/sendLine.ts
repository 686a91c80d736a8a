import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DATA_RELOADED } from '#framework/view/Views.ts';
import { ChatConst } from './ChatConst.ts';

/** What the player has written in a channel, or to another lord, that can still be read. */
function ownLines(channel: number, to = 0) {
  const chat = modelOf(ControllerConst.Chat);
  const lines = channel === ChatChannel.PRIVATE ? chat?.getPrivateMsgByPid(to) : chat?.allMsgs;
  return lines?.filter(({ c, s }) => c === channel && s === chat?.getMyAid()) ?? [];
}

/**
 * Sends a line that the player has written. It stays in its field until the server has taken it, and what he writes meanwhile
 * stays, too.
 */
export function sendLine(
  input: { text: string },
  text: string,
  channel: number,
  to?: number,
): ServerRequest | undefined {
  const last = Math.max(0, ...ownLines(channel, to).map(({ id = 0 }) => id));
  const request = App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.CHAT_MSG_REQ, channel, text, to);
  const empty = () => {
    if (input.text === text) input.text = '';
  };
  // If its connection was lost before the answer, only the chat itself tells whether the line has arrived.
  const look = () => ownLines(channel, to).some(({ id = 0, msg }) => id > last && msg === text) && empty();
  void request?.done().then(() => {
    if (request.isAccepted) empty();
    else if (!request.isAnswered) App.MessageCenter.addListenerOnce(DATA_RELOADED, look, input);
  });
  return request;
}
