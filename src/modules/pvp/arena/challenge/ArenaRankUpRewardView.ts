import { ItemUtils } from '#common/items/ItemUtils.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ArenaController } from '../ArenaController.ts';
import type { ArenaFightReply } from '../messages.ts';

const ArenaRankUpRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10477), dlgHeight: 380, closes: false },
    label('tipLb', { at: [34, 62, 524, 34], look: 'c' }),
    commonList('itemList', {
      row: CommIconRender,
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      itemWidth: 120,
      itemHeight: 136,
      horizontalGap: 10,
      centerX: 0,
      top: 108,
      height: 136,
    }),
    windowButtons(button('getBtn', { colour: 'gold', label: tr(7111) })),
  ),
);

/** A new best place has its reward. The server has given it already. */
export class ArenaRankUpRewardView extends viewOf(ArenaRankUpRewardSkin)<ArenaController> {
  private result!: ArenaFightReply;

  protected override childrenCreated(): void {
    this.dlg.btnClose.visible = false;
    this.getBtn.on('tap', this.claim, this);
    pressedBy('Enter', this.getBtn);
  }

  override open(result: ArenaFightReply): void {
    super.open();
    this.result = result;
    const { hob = [], minfo } = result;
    this.tipLb.text = App.tr(10479, minfo?.ar ?? 0);
    this.itemList.width = hob.length > 4 ? 510 : 130 * hob.length - 10;
    this.itemList.refreshList(hob.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true })));
  }

  private claim(): void {
    ItemUtils.showItems(this.result.hob ?? []);
    App.ViewManager.closeView(this);
  }
}
