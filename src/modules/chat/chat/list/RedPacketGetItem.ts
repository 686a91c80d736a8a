import { readable } from '#common/text/templates.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { ChatUtils } from '../ChatUtils.ts';
import type { ChatMsg } from '../messages.ts';
import { RedPacketGetItemSkin } from './ChatItemSkin.ts';

/** A line that tells who has grabbed a share of a red packet. */
export class RedPacketGetItem extends withSkin(Component, RedPacketGetItemSkin) {
  setMsg(message: ChatMsg): void {
    this.make();
    if (this.recordLb.text === '') this.recordLb.textFlow = readable(ChatUtils.getMsgContent(message));
  }
}
