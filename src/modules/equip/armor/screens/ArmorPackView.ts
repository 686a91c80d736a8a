import { askPrice } from '#common/alerts/askPrice.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { cabinet } from '#common/lists/shelves.ts';
import { button, leadButton } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { emptyNote, price } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { unitsOf } from '../../strengthen/materials.ts';
import { DepotPlace, type Stored } from '../../widgets/DepotPlace.ts';
import { ArmorConfig } from '../ArmorConfig.ts';
import { ArmorConst, ArmorOpenType } from '../ArmorConst.ts';
import type { ArmorController } from '../ArmorController.ts';
import { judged } from './judged.ts';

const ArmorPackSkin = skin(
  { width: '100%', height: '100%' },
  group('cabinetGp', whole, cabinet('list', { row: DepotPlace, top: 176, bottom: 138 })),
  emptyNote(
    'emptyGp',
    { scene: 'goods', title: tr(21084), line: tr(21085) },
    leadButton('placeBtn', { label: tr(21086), to: ViewMapingIndex.Armor }),
  ),
  footer(
    84,
    label('roomLb', { at: [24, 12, 244, 60], look: 'night' }),
    price('priceLb', { at: [268, 12, 82, 60], icon: 'icon/coin', align: 'center' }),
    footButtons(12, button('expandBtn', { colour: 'jade', label: tr(10624) })),
  ),
);

/** The charts that no position wears, and the items by which charts grow. */
export class ArmorPackView extends viewOf(ArmorPackSkin)<ArmorController> {
  protected override childrenCreated(): void {
    this.expandBtn.on('tap', this.expand, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const cells: Stored[] = [
      ...model.getPackArmor().map(({ armor }) => ({
        id: armor.i,
        uid: armor.u,
        words: [armor.attr, armor.qua] as const,
        show: () => App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.PACK_TYPE, armor }),
      })),
      ...unitsOf(model.getExpItems()).map(({ id }) => ({ id, show: () => showDetail(id, { isInBag: true }) })),
    ];
    const capacity = ArmorConfig.getCapacity(model.cap);
    const next = ArmorConfig.getDilatationData(model.cap);
    this.expandBtn.does = capacity;
    this.priceLb.visible = next !== undefined;
    this.priceLb.text = next ? formatCount(next.coin) : '';
    this.list.refreshList(cells);
    this.emptyGp.visible = cells.length === 0;
    this.cabinetGp.visible = cells.length > 0;
    this.roomLb.textFlow = readable(
      App.tr(20407, judged(formatCount(cells.length), cells.length <= capacity), formatCount(capacity)),
    );
  }

  private expand(): void {
    const { cap } = this.controller.model;
    const step = ArmorConfig.getDilatationData(cap);
    if (!step) {
      say(10530);
      return;
    }
    askPrice({ k: ItemIds.COIN, v: step.coin }, App.tr(20408, step.coin, formatCount(step.value)), () => {
      // What was bought before may only have come now, and the next places cost more.
      if (this.controller.model.cap !== cap) this.expand();
      else this.applyFunc(ArmorConst.ARMOR_DILATATION_REQ);
    });
  }
}
