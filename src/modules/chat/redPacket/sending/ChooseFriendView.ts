import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FriendItem } from '../../lordRows/FriendItem.ts';
import type { AvatarVo } from '../../social/messages.ts';
import { RedPacketConst } from '../RedPacketConst.ts';

class ChooseFriendItem extends FriendItem {
  protected choose(friend: AvatarVo): void {
    modelOf(ControllerConst.RedPacket)?.notify(RedPacketConst.CHOOSE_FRIEND, friend);
  }
}

const ChooseFriendSkin = chooseWindow({
  title: tr(1825),
  row: ChooseFriendItem,
  scene: 'friends',
  hint: tr(12178),
  line: tr(12179),
  lead: [leadButton('friendsBtn', { label: tr(21358), to: ViewMapingIndex.FriendView })],
});

/** Picks the friend who gets a gift. Festivals open it with rows of their own. */
export class ChooseFriendView extends viewOf(ChooseFriendSkin) {
  override open(row: RowClass<AvatarVo> = ChooseFriendItem): void {
    super.open();
    this.list.initList(row);
    showChoices(this, modelOf(ControllerConst.Social)?.getFriendList() ?? []);
  }
}
