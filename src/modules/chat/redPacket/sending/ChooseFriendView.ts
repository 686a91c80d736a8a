import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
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

const ChooseFriendSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1825), dlgHeight: 680 },
    commonList('list', { row: ChooseFriendItem, gap: 6, at: [34, 68, 524, 556] }),
  ),
);

/** Picks the friend who gets a gift. Festivals open it with rows of their own. */
export class ChooseFriendView extends viewOf(ChooseFriendSkin) {
  override open(row: RowClass<AvatarVo> = ChooseFriendItem): void {
    super.open();
    this.list.initList(row);
    this.list.refreshList(modelOf(ControllerConst.Social)?.getFriendList() ?? []);
  }
}
