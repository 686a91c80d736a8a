import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BloodWarController } from '../BloodWarController.ts';
import type { Settlement } from '../messages.ts';

const BloodWarOfflineSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7850), dlgHeight: 560, closes: false },
    label('tipLb', { at: [34, 62, 524, 34], look: 'c', text: tr(7840) }),
    commonList('itemList', {
      row: CommIconRender,
      tileLayout: true,
      itemWidth: 124,
      itemHeight: 138,
      horizontalGap: 6,
      at: [34, 108, 524, 290],
    }),
    label('desLb', { at: [34, 404, 524, 34], look: 'c b' }),
    windowButtons(button('sureBtn', { colour: 'gold', label: tr(6037) })),
  ),
);

/** What the last run has brought. It comes once. */
export class BloodWarOfflineView extends viewOf(BloodWarOfflineSkin)<BloodWarController> {
  protected override childrenCreated(): void {
    this.dlg.setCloseHandler(this.done, this);
    this.sureBtn.on('tap', this.done, this);
  }

  override open({ ob, itl }: Settlement): void {
    super.open();
    this.desLb.text = App.tr(7841, itl);
    this.itemList.refreshList(ob.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true })));
  }

  private done(): void {
    this.controller.model.bloodWar.close = undefined;
    App.ViewManager.closeView(this);
  }
}
