import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatMsgType, CrossChatChannel } from '../ChatConst.ts';
import { ChatUtils } from '../ChatUtils.ts';
import type { ChatMsg } from '../messages.ts';

/** A message in one line. */
export interface Preview {
  /** Markup, for `ChatUtils.transformForImgText`. */
  readonly contentStr: string;
  /** The sign of its channel. */
  readonly source: string;
}

function senderOf({ c, sAct }: ChatMsg): string {
  if (!sAct) return App.tr(1016);
  const tagged = (sAct.ln ? `[${sAct.ln}]` : '') + sAct.n;
  if (c === ChatChannel.WORLD || c === ChatChannel.PRIVATE) return tagged;
  if (CrossChatChannel.includes(c)) return `${tagged} ${sAct.ava ? App.tr(21004, sAct.ava.sn) : ''}`;
  return c === ChatChannel.LEAGUE ? sAct.n : App.tr(1016);
}

export function previewOf(message: ChatMsg): Preview {
  const word = message.t === ChatMsgType.REDPACKET ? 1040 : message.t === ChatMsgType.MoonCake && 20460;
  const content = word ? App.tr(word) : ChatUtils.getMsgContent(message);
  return {
    contentStr: ChatUtils.inOneLine(App.tr(1035, `${escapeMarkup(senderOf(message))} : `) + content),
    source: ChatConfig.base[message.c]?.icon ?? 'v1_img_liaotian_shijie_png',
  };
}
