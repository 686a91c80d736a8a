import { commonList } from '#common/lists/nodes.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArmorConfig } from '../ArmorConfig.ts';
import type { ArmorController } from '../ArmorController.ts';
import type { ArmorVo } from '../ArmorVo.ts';
import { ArmorSuitEffectItem } from './ArmorSuitEffectItem.ts';

const ArmorSuitEffectSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr('阵图套装'), dlgHeight: 870 },
    label({ at: [32, 84, 456, 50], look: 'c night s gilt', text: tr(20402) }),
    commonList('list', { row: ArmorSuitEffectItem, gap: 6, at: [32, 144, 456, 620] }),
    popupButtons(button('closeBtn', { colour: 'blue', label: tr(4011) })),
  ),
);

/** All suits, and how near the charts of one position come to each. */
export class ArmorSuitEffectTips extends viewOf(ArmorSuitEffectSkin)<ArmorController> {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
    // A tap beside it is swallowed.
    this.dlg.rectBg.offAll(this.dlg);
    this.dlg.rectBg.touchEnabled = true;
  }

  override open(charts: readonly ArmorVo[]): void {
    super.open();
    const { model } = this.controller;
    const strongest = model.getMySuit(charts).vo;
    this.list.refreshList(
      ArmorConfig.getSuitList().map((conf) => ({ conf, vo: model.getSuitEffect(charts, conf, conf === strongest) })),
    );
  }
}
