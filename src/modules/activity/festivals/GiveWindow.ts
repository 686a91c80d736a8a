import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { friendSlot } from '#modules/chat/lordRows/FriendSlot.ts';
import type { AvatarVo } from '#modules/chat/social/messages.ts';

const GiveWindowSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20441) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        itemIcon('itemView', { at: [0, 0, 96] }),
        label('nameLb', { at: [112, 14, 400, 34], look: 'h' }),
        label('lineLb', { at: [112, 52, 400, 30], look: 'muted' }),
      ),
      countChooser('count', {}),
      friendSlot('friendSlot', { height: 96 }),
    ),
    windowButtons(button('sendBtn', { colour: 'gold', label: tr(20441) })),
  ),
);

/** Base of the windows in which a festival's things are given away: how many, and to whom? */
export abstract class GiveWindow extends viewOf(GiveWindowSkin) {
  protected override _resGroup = 'release_moonCake';
  protected item = 0;
  protected friend = 0;

  protected override childrenCreated(): void {
    this.count.on('change', this.showCount, this);
    this.friendSlot.on('tap', () => App.ViewManager.open(ViewConst.ChooseFriendView, this.friendRow));
    this.sendBtn.on('tap', this.act, this);
  }

  /** The row in which a friend is chosen. */
  protected abstract readonly friendRow: RowClass<AvatarVo>;
  protected abstract isOn(): boolean;
  /** How many he can give. */
  protected abstract most(): number;
  /** Id of the text for the count and the most. */
  protected abstract readonly countText: number;
  protected abstract give(friend: number, count: number): void;

  protected showGift(item: number): void {
    this.item = item;
    this.count.value = 1;
    this.drawGift();
    fitWindow(this.dlg, this.midGrp);
  }

  protected choose(friend: number): void {
    this.friend = friend;
    this.drawGift();
  }

  private drawGift(): void {
    this.itemView.update(this.item);
    this.nameLb.text = ItemConfig.getItemName(this.item);
    this.count.most = Math.max(1, this.most());
    this.friendSlot.show(modelOf(ControllerConst.Social)?.getFriend(this.friend));
    this.sendBtn.grey = this.friend === 0;
    this.showCount();
  }

  private showCount(): void {
    this.lineLb.text = App.tr(this.countText, this.count.value, this.count.most);
  }

  protected act(): void {
    if (!this.isOn()) this.endWith(20457);
    else if (this.friend === 0) say(1826);
    else {
      this.give(this.friend, this.count.value);
      App.ViewManager.closeView(this);
    }
  }

  /** Says why it closes. */
  protected endWith(text: number): void {
    say(text);
    App.ViewManager.closeView(this);
  }
}
