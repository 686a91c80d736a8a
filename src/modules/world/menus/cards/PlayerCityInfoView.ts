import { askFirst } from '#common/alerts/askFirst.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ChatMsg } from '#modules/chat/chat/messages.ts';
import { SocialConst } from '#modules/chat/social/SocialConst.ts';
import type { DotMsgTwoRes } from '../../world/records/DotMsgTwoRes.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { lordCard } from './LordCard.ts';

const wide = { width: 166, height: 60, colour: 'blue' } as const;

const PlayerCityInfoViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    {},
    lordCard('card', {}),
    label('serverLb', { at: [330, 96, 228, 28], look: 'r s muted' }),
    group(
      'btnGroup',
      { at: [34, 392, 524], flow: 'column', gap: 10 },
      line(
        { width: 524, height: 60, gap: 13 },
        button('reportBtn', { ...wide, colour: 'red', label: tr(3110) }),
        button('blackBtn', wide),
        button('friendBtn', wide),
      ),
      line(
        { width: 524, height: 60, gap: 13 },
        button('zanBtn', { ...wide, colour: 'jade', label: tr(3111) }),
        button('chatBtn', { ...wide, colour: 'gold', label: tr(3109) }),
      ),
    ),
    button('conBtn', { at: [170, 392, 252, 60], colour: 'gold', label: tr(3107) }),
  ),
);

interface CardOptions {
  readonly dotMsgTwoRes: DotMsgTwoRes;
  readonly isShowReport?: boolean;
  /** The chat message through which the card was opened; `sn` is the server of its sender. */
  readonly chatData?: ChatMsg;
  /** For a lord of another server, with whom the player can do nothing. */
  readonly isShowconBtn?: boolean;
}

const social = () => modelOf(ControllerConst.Social);

/** The card of another lord. */
export class PlayerCityInfoView extends viewOf(PlayerCityInfoViewSkin) {
  private options!: CardOptions;
  private likes = 0;

  private get lord(): number {
    return this.options.dotMsgTwoRes.getPlayerId();
  }

  protected override childrenCreated(): void {
    this.zanBtn.on('tap', () => this.applyFunc(WorldConst.WORLD_ZAN_REQ, this.lord));
    this.friendBtn.on('tap', this.toggleFriend, this);
    this.blackBtn.on('tap', this.toggleBlock, this);
    this.chatBtn.on('tap', this.chat, this);
    this.reportBtn.on(
      'tap',
      () => this.options.chatData && App.ViewManager.open(ViewConst.Inform, this.options.chatData),
    );
    this.conBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(options: CardOptions): void {
    super.open();
    const { dotMsgTwoRes: card, isShowconBtn = false, isShowReport = false, chatData } = options;
    this.options = options;
    this.likes = card.zed ?? 0;
    this.commonDlg.title = App.tr(1038, card.n, card.al);
    this.commonDlg.dlgHeight = isShowconBtn ? 504 : 574;
    this.btnGroup.visible = !isShowconBtn;
    this.conBtn.visible = this.serverLb.visible = isShowconBtn;
    this.serverLb.text = App.tr(4236, chatData?.sAct?.ava?.sn ?? '');
    this.reportBtn.visible = isShowReport;
    this.updateView();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.WORLD_ZAN_RES) this.likes++;
    this.updateView();
  }

  private updateView(): void {
    this.card.show(this.options.dotMsgTwoRes, this.likes);
    this.blackBtn.label = App.tr(social()?.isInBlack(this.lord) ? 12101 : 12102);
    this.friendBtn.label = App.tr(social()?.isFriend(this.lord) ? 12103 : 12085);
  }

  private toggleFriend(): void {
    const request = social()?.isFriend(this.lord) ? SocialConst.SOCIAL_FRIEND_UN_REQ : SocialConst.SOCIAL_FRIEND_REQ;
    this.applyControllerFunc(ControllerConst.Social, request, this.lord);
  }

  private toggleBlock(): void {
    const { lord } = this;
    const block = () => this.applyControllerFunc(ControllerConst.Social, SocialConst.SOCIAL_BLOCK_REQ, lord);
    if (social()?.isInBlack(lord))
      this.applyControllerFunc(ControllerConst.Social, SocialConst.SOCIAL_BLOCK_UN_REQ, lord);
    else if (social()?.isBlackFull()) askFirst(App.tr(12174), block);
    else block();
  }

  private chat(): void {
    modelOf(ControllerConst.Chat)?.addToPrivateChat(this.options.dotMsgTwoRes);
    App.ViewManager.closeScenceUi();
    App.ViewManager.open(ViewConst.ChatMain, ViewConst.PrivateChat, this.lord);
  }
}
