import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarVo } from '../../social/messages.ts';
import { lordRowSkin, rowEnd } from '../../social/rows/lordRow.ts';
import { RedPacketConst } from '../RedPacketConst.ts';

const ChooseFriendItemSkin = lordRowSkin(button('chooseBtn', { colour: 'blue', label: tr(1821), ...rowEnd }));

export class ChooseFriendItem extends rowOf(ChooseFriendItemSkin)<AvatarVo> {
  protected override childrenCreated(): void {
    this.chooseBtn.on('tap', () => {
      modelOf(ControllerConst.RedPacket)?.notify(RedPacketConst.CHOOSE_FRIEND, this.data);
      App.ViewManager.close(ViewConst.ChooseFriendView);
    });
  }

  protected override dataChanged(): void {
    const { h, n, ln, s } = this.data;
    this.head.setInfoData(h);
    this.nameLb.text = ln ? App.tr(1822, ln, n) : App.tr(1823, n);
    this.lineLb.text = App.tr(1824, formatCount(Math.floor(s)));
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
