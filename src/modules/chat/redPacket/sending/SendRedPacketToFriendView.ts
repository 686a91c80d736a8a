import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConfig } from '../../chat/ChatConfig.ts';
import { friendSlot } from '../../lordRows/FriendSlot.ts';
import type { AvatarVo } from '../../social/messages.ts';
import { RedPacketConst } from '../RedPacketConst.ts';
import type { PacketItem } from './SendRedPacketView.ts';

const SendPacketToFriendSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 620 },
    itemIcon('itemIcon', { at: [34, 66, 96] }),
    label('goldLb', { at: [150, 76, 400, 34], look: 'h' }),
    label('countLb', { at: [150, 114, 400, 30], look: 'muted' }),
    label({ at: [34, 176, 524, 28], look: 's muted', text: tr(1818) }),
    countChooser('count', { at: [34, 210, 524, 124] }),
    label({ at: [34, 348, 524, 28], look: 's muted', text: tr(1817) }),
    friendSlot('friendSlot', { at: [34, 382] }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(1816) }),
      button('sendBtn', { colour: 'gold', label: tr(1815), grey: true }),
    ),
  ),
);

/** How many packets go to which friend? */
export class SendRedPacketToFriendView extends viewOf(SendPacketToFriendSkin) {
  private item!: PacketItem;
  private friend: AvatarVo | undefined;

  protected override childrenCreated(): void {
    this.count.on('change', this.showCount, this);
    this.friendSlot.on('tap', () => App.ViewManager.open(ViewConst.ChooseFriendView));
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.sendBtn.on('tap', this.send, this);
    hearGains(this, () => this.showOwned());
  }

  override open(item: PacketItem): void {
    super.open();
    this.item = item;
    this.dlg.title = ItemConfig.getItemName(item.id);
    this.friendSlot.show(this.friend);
    this.count.value = 1;
    this.showOwned();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, friend?: unknown): void {
    if (notice !== RedPacketConst.CHOOSE_FRIEND) return;
    this.friend = friend as AvatarVo;
    this.sendBtn.grey = false;
    this.friendSlot.show(this.friend, App.tr(1827, this.friend.n));
  }

  private showOwned(): void {
    const owned = getItemCount(this.item.id);
    this.itemIcon.update(this.item.id, owned);
    this.count.most = Math.min(Number(ChatConfig.getInitValue('giftNum')), owned);
    this.showCount();
  }

  private showCount(): void {
    const { value, most } = this.count;
    this.countLb.text = App.tr(1819, value, most);
    this.goldLb.text = App.tr(1820, formatCount(Number(this.item.param) * value));
  }

  private send(): void {
    const { friend } = this;
    if (!friend) {
      say(1826);
      return;
    }
    this.applyFunc(RedPacketConst.ENVELOPE_SEND_FRIEND_REQ, `${this.item.id}:${this.count.value}`, friend.id);
    modelOf(ControllerConst.Chat)?.addRecentContact({ aid: friend.id, n: friend.n, i: friend.h });
    App.ViewManager.closeView(this);
  }
}
