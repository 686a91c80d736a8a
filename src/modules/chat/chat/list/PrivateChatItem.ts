import { DateUtils } from '#common/time/DateUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ChatMsgType, RedPacketState } from '../ChatConst.ts';
import type { ChatMsg } from '../messages.ts';
import { bubbles, ChatItem } from './ChatItem.ts';
import { giftMessageOf } from './giftMessages.ts';

const { CANGET, EXPIRED } = RedPacketState;

/** A message of a private conversation. */
export class PrivateChatItem extends ChatItem {
  protected override childrenCreated(): void {
    this.bubbleGp.on('tap', () => this.isOwn || App.ViewManager.open(ViewConst.Inform, this.msg));
    this.redPacketGp.on('tap', () => {
      const gift = giftMessageOf(this.msg);
      if (gift) gift.open(this.msg);
      else this.clickRedPacket(this.isOwn);
    });
  }

  protected override stateOf(message: ChatMsg): unknown[] {
    return [...super.stateOf(message), giftMessageOf(message)?.isWrapped(message)];
  }

  protected draw(): void {
    const { t, st, sAct, red } = this.msg;
    this.takeSide(0);
    this.showName(App.tr(1018, '', escapeMarkup(sAct?.n ?? ''), ...this.title, DateUtils.formatByType(st, 6)), sAct);
    const gift = giftMessageOf(this.msg);
    if (gift) this.showPacket(gift.picture(gift.isWrapped(this.msg)), '');
    else if (t === ChatMsgType.REDPACKET) {
      if (red === CANGET) this.showRedPacket(this.isOwn ? '' : App.tr(1800));
      else this.showRedPacket(App.tr(red === EXPIRED ? 1803 : 1801));
    } else this.showBubble(this.isOwn ? bubbles.own : bubbles.others);
  }
}
