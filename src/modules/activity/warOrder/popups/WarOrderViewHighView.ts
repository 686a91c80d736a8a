import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { buyProduct, productPrice } from '#modules/avatar/profile/recharge/products.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { WarOrderBuyState } from '../WarOrderConst.ts';

const pass = <const Pass extends 1 | 2>(type: Pass) =>
  group(
    { at: [type === 1 ? 34 : 300, 66, 258, 372] },
    frame(type === 1 ? 'ui/panel-light' : 'ui/panel-chosen'),
    image({ source: type === 1 ? 'icon/scroll' : 'icon/crown', at: [79, 16, 100] }),
    label({ at: [14, 124, 230, 28], look: 'c b', text: type === 1 ? tr(20267) : tr(20266) }),
    label(`descLb${type}` as const, { at: [18, 156, 222, 136], look: 'c s lines' }),
    button(`buyBtn${type}` as const, { at: [39, 300, 180, 56], colour: type === 1 ? 'blue' : 'gold' }),
  );

const WarOrderViewHighSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20922), dlgHeight: 640 },
    pass(1),
    pass(2),
    label('tipLb', { at: [34, 448, 524, 60], look: 'c s muted lines' }),
    windowButtons(button('previewBtn', { colour: 'blue', label: tr(20910) })),
  ),
);

/** Sells the two passes. Whoever has one can't buy the other. */
export class WarOrderViewHighView extends viewOf(WarOrderViewHighSkin) {
  protected override childrenCreated(): void {
    this.buyBtn1.on('tap', () => buyProduct(WarOrderConfig.getUpPid(WarOrderBuyState.Normal)));
    this.buyBtn2.on('tap', () => buyProduct(WarOrderConfig.getUpPid(WarOrderBuyState.High)));
    this.previewBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      App.ViewManager.open(ViewConst.WarOrderViewAwardView);
    });
  }

  override open(): void {
    super.open();
    this.descLb1.text = WarOrderConfig.getUpDes(WarOrderBuyState.Normal);
    this.descLb2.text = WarOrderConfig.getUpDes(WarOrderBuyState.High);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { isExist = false, actData: record } = modelOf(ControllerConst.WarOrder) ?? {};
    this.tipLb.text = App.tr(record?.isOver ? 20921 : 20925);
    for (const [type, buyBtn] of [
      [WarOrderBuyState.Normal, this.buyBtn1],
      [WarOrderBuyState.High, this.buyBtn2],
    ] as const) {
      buyBtn.enabled = isExist && !record?.isBought;
      const price = isExist ? productPrice(WarOrderConfig.getUpPid(type)) : App.tr(3005);
      buyBtn.label = record?.buyState === type ? App.tr(7711) : price;
    }
  }
}
