import { askPrice } from '#common/alerts/askPrice.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, leadButton } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { consumeGrid } from '../../strengthen/ConsumeRender.ts';
import { unitsOf } from '../../strengthen/materials.ts';
import { ArmorConfig } from '../ArmorConfig.ts';
import { ArmorConst, ArmorOpenType } from '../ArmorConst.ts';
import type { ArmorController } from '../ArmorController.ts';
import { type ArmorCell, ArmorConsumeRender } from './ArmorConsumeRender.ts';
import { judged } from './judged.ts';

const ArmorPackSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: ArmorConsumeRender<ArmorCell>, ...consumeGrid, ...between(184) }),
  emptyNote(
    'emptyGp',
    { scene: 'goods', title: tr(21084), line: tr(21085) },
    leadButton('placeBtn', { label: tr(21086), to: ViewMapingIndex.Armor }),
  ),
  footer(
    84,
    label('roomLb', { at: [24, 12, 320, 60], look: 'night' }),
    footButtons(12, button('expandBtn', { colour: 'jade', label: tr(10624) })),
  ),
);

/** The charts that no position wears, and the items by which charts grow. */
export class ArmorPackView extends viewOf(ArmorPackSkin)<ArmorController> {
  protected override childrenCreated(): void {
    this.expandBtn.on('tap', this.expand, this);
    this.list.onSelect = ({ armor, itemVo }) => {
      if (armor) App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.PACK_TYPE, armor });
      else if (itemVo) showDetail(itemVo.id, { isInBag: true });
    };
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const cells: ArmorCell[] = [...model.getPackArmor(), ...unitsOf(model.getExpItems())];
    const capacity = ArmorConfig.getCapacity(model.cap);
    this.list.refreshList(cells);
    this.emptyGp.visible = cells.length === 0;
    this.roomLb.textFlow = readable(
      App.tr(20407, judged(formatCount(cells.length), cells.length <= capacity), capacity),
    );
  }

  private expand(): void {
    const step = ArmorConfig.getDilatationData(this.controller.model.cap);
    if (!step) {
      say(10530);
      return;
    }
    askPrice({ k: ItemIds.COIN, v: step.coin }, App.tr(20408, step.coin, step.value), () =>
      this.applyFunc(ArmorConst.ARMOR_DILATATION_REQ),
    );
  }
}
