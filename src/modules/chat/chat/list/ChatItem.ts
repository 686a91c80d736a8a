import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { readable } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { cssColour, numberColour } from '#engine/text/colour.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { RedPacketConst } from '../../redPacket/RedPacketConst.ts';
import { CHAT_MAX_WIDTH, RedPacketState } from '../ChatConst.ts';
import { ChatUtils } from '../ChatUtils.ts';
import type { ChatMsg, Contact } from '../messages.ts';
import { ChatItemSkin } from './ChatItemSkin.ts';

/** Above a bubble. */
const nameHeight = 28;
/** Left and right of a bubble's text. */
const sides = 40;
/** Above and below it, with the tail. */
const ends = 42;
/** The least that the bubble's picture needs. */
const leastWidth = 96;
const leastHeight = 76;
const packetHeight = 144;

export const bubbles = {
  others: 'v1_img_liaotian_dikuang01_png',
  own: 'v1_img_liaotian_dikuang02_png',
  system: 'v1_img_liaotian_dikuang03_png',
} as const;

/** Colours of titles and jobs are made for dark ground: this is their shade for silk. */
export function onSilk(colour: string | number = 'ffffff'): string {
  const value = numberColour(colour);
  return cssColour([16, 8, 0].reduce((sum, shift) => sum + (Math.round(((value >> shift) & 255) * 0.55) << shift), 0));
}

/** What the rows of all chats share: a name line, and below it a bubble or a packet. */
export abstract class ChatItem extends withSkin(Component, ChatItemSkin) {
  msg!: ChatMsg;
  /** What was drawn of all that may change in a record. */
  private drawn = '';

  protected get isOwn(): boolean {
    return this.msg.s === this.msg.myAid;
  }

  setMsg(message: ChatMsg): void {
    const state = JSON.stringify(this.stateOf(message));
    if (message === this.msg && state === this.drawn) return;
    this.make();
    this.msg = message;
    this.drawn = state;
    this.draw();
  }

  protected stateOf({ red, sAct }: ChatMsg): unknown[] {
    return [red, sAct];
  }

  protected abstract draw(): void;

  /** Own messages stand on the right. `indent` is the room for the head. */
  protected takeSide(indent: number): void {
    const side = this.isOwn ? 'right' : 'left';
    this.avatarIcon[side] = 4;
    this.avatarIcon.visible = indent > 0;
    this.nameGp[side] = indent + 8;
    this.bubbleGp[side] = this.redPacketGp[side] = indent;
  }

  /** `sender` is absent for the game. */
  protected showName(markup: string, sender: Contact | undefined): void {
    this.nameLb.textFlow = readable(markup);
    this.vipImg.visible = !!sender?.v;
    if (sender?.v) this.vipImg.source = AvatarConfig.getVipSign(sender.v);
    this.huangzuan.visible = !!sender?.yel && platform.getName() === PlatformAdapter.qqkj;
  }

  /** Colour and name of the sender's title. */
  protected get title(): [colour: string, name: string] {
    const row = AvatarConfig.getTitleData(this.msg.sAct?.t ?? 0);
    return [onSilk(row?.color), row?.name ?? ''];
  }

  protected showBubble(source: string, isDark = false): void {
    const { chatLb, bubbleGp } = this;
    this.redPacketGp.visible = false;
    this.bgImg.source = source;
    chatLb.look = isDark ? 'lines night' : 'lines';
    ChatUtils.transformForImgText(ChatUtils.getMsgContent(this.msg), chatLb);
    const text = chatLb.measure(CHAT_MAX_WIDTH);
    const height = Math.max(leastHeight, text.height + ends);
    chatLb.top = 12 + (height - ends - text.height) / 2;
    assign(bubbleGp, { width: Math.max(leastWidth, text.width + sides), height });
    this.height = nameHeight + height;
  }

  protected showPacket(picture: string, word: string): void {
    this.bubbleGp.visible = false;
    this.redPacketImg.source = picture;
    this.getLb.text = word;
    this.height = packetHeight;
  }

  protected showRedPacket(word: string): void {
    const isClosed = this.msg.red === RedPacketState.CANGET;
    this.showPacket(isClosed ? 'v1_img_qianghongbao_hb3_png' : 'v1_img_qianghongbao_hb7_png', word);
  }

  /** `isPersonal`: the sender looks at what he sent to a friend. */
  protected clickRedPacket(isPersonal = false): void {
    const { red, rid = 0 } = this.msg;
    if (red === RedPacketState.EXPIRED) say(1806);
    else App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.ENVELOPE_CHECK_REQ, rid, isPersonal);
  }
}
