import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AwardsType } from '../WarOrderConst.ts';
import { WarOrderViewAwardItem } from './WarOrderViewAwardItem.ts';

const WarOrderViewAwardSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20910), dlgHeight: 900 },
    label({ at: [34, 58, 524, 30], look: 'c s muted', text: tr(20924) }),
    rowGroup('trackList', { left: 34, top: 96, width: 524, flow: 'column', gap: 10, row: WarOrderViewAwardItem }),
    windowButtons(button('unlockBtn', { colour: 'gold', label: tr(20922) })),
  ),
);

/** All that the pass can bring, with and without paying. */
export class WarOrderViewAwardView extends viewOf(WarOrderViewAwardSkin) {
  protected override childrenCreated(): void {
    this.unlockBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      App.ViewManager.open(ViewConst.WarOrderViewHighView);
    });
  }

  override open(): void {
    super.open();
    this.trackList.data = [AwardsType.Base, AwardsType.lv];
  }
}
