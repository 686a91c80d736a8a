import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ProScreen } from '../ProductionConst.ts';
import type { ProductionController } from '../ProductionController.ts';
import { ProScreenBtnType as Btn, labelOfButton } from './filters.ts';

/** Filters of one type: the text id of their title, and the first and last button. */
type FilterLine = readonly [title: number, first: number, last: number];

const colours: FilterLine = [20511, Btn.colour_white, Btn.colour_red];
const lines: Readonly<Record<ProResolveCategroy, readonly FilterLine[]>> = {
  [ProResolveCategroy.item]: [colours],
  [ProResolveCategroy.equip]: [colours, [20512, Btn.suit_gj, Btn.suit_dk], [20513, Btn.lv_0_3, Btn.lv_10_15]],
  [ProResolveCategroy.book]: [
    [20511, Btn.colour_green, Btn.colour_purple],
    [20536, Btn.kind_bb, Btn.kind_cs],
  ],
  [ProResolveCategroy.artifact]: [
    [20537, Btn.star_1, Btn.star_3],
    [20536, Btn.kind_wn, Btn.kind_cs],
  ],
  [ProResolveCategroy.armor]: [colours],
  [ProResolveCategroy.feather]: [colours],
  [ProResolveCategroy.godsuit]: [colours],
  [ProResolveCategroy.devices]: [colours],
};

const workshop = () => modelOf(ControllerConst.Production);

/** A filter that a tap turns on and off. */
class ProductionScreenBtn extends rowOf(
  skin(
    { width: 125, height: 56 },
    image('groundImg', whole),
    image('tickImg', { source: 'ui/met', right: 2, top: -4, width: 26, height: 26 }),
    label('nameLb', { left: 6, right: 6, top: 0, bottom: 0, look: 'c s b', leastScale: 0.75 }),
  ),
)<number> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => {
      const isOn = workshop()?.getScreenBtnDataByKey('copy', this.data) ?? false;
      workshop()?.getScreenBtnDataByKey('copy', this.data, true, !isOn);
      this.dataChanged();
    });
  }

  protected override dataChanged(): void {
    const isOn = workshop()?.getScreenBtnDataByKey('copy', this.data) ?? false;
    this.groundImg.source = isOn ? 'ui/panel-chosen' : 'ui/panel-light';
    this.tickImg.visible = isOn;
    this.nameLb.text = App.tr(labelOfButton(this.data));
  }
}

class ProductionScreenItem extends rowOf(
  skin(
    { width: 524, flow: 'column', gap: 8 },
    label('titleLb', { width: 524, height: 28, look: 'b' }),
    rowGroup('buttons', { row: ProductionScreenBtn, flow: 'tile', width: 524, gap: 8, rowWidth: 125, rowHeight: 56 }),
  ),
)<FilterLine> {
  protected override dataChanged(): void {
    const [title, first, last] = this.data;
    this.titleLb.text = App.tr(title);
    this.buttons.data = Array.from({ length: last - first + 1 }, (_, at) => first + at);
  }
}

const ProductionScreenSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20510) },
    windowMiddle(
      'midGrp',
      {},
      rowGroup('lines', { row: ProductionScreenItem, flow: 'column', gap: 16, lengths: 'varying' }),
    ),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(9099) })),
  ),
);

/** Chooses which things of a category are listed. Nothing counts before the player confirms it. */
export class ProductionScreenView extends viewOf(ProductionScreenSkin)<ProductionController> {
  private category: ProResolveCategroy = ProResolveCategroy.item;

  protected override childrenCreated(): void {
    this.okBtn.on('tap', () => {
      const { model } = this.controller;
      if (model.screenBtnData) model.screenBtnData[this.category] = copyTab(model.screenBtnData.copy);
      model.notify(ProScreen);
      App.ViewManager.closeView(this);
    });
  }

  override open(category: ProResolveCategroy): void {
    super.open();
    this.category = category;
    const { screenBtnData } = this.controller.model;
    if (screenBtnData) screenBtnData.copy = copyTab(screenBtnData[category] ?? {});
    this.updateByModel();
    fitWindow(this.dlg, this.midGrp);
  }

  override updateByModel(): void {
    this.lines.data = lines[this.category];
  }
}
