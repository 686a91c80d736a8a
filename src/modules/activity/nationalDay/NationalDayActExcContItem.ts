import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { PlacardSet } from './messages.ts';
import { NationalDayActConst } from './NationalDayActConst.ts';

const NationalDayActWordSkin = skin(
  { width: 66, height: 88 },
  itemIcon('itemView', { at: [2, 0, 62] }),
  label('numLb', { at: [0, 64, 66, 24], look: 'c s b' }),
);

/** A placard of a set: how many there are, and how many it takes. */
class NationalDayActWord extends rowOf(NationalDayActWordSkin)<Reward> {
  protected override dataChanged(): void {
    const { k, v } = this.data;
    const held = getItemCount(k);
    this.itemView.update(k);
    this.numLb.text = App.tr(20673, App.tr(21003, held), v);
    this.numLb.look = held >= v ? 'c s b good' : 'c s b bad';
  }
}

const NationalDayActExcContItemSkin = skin(
  { width: 564, height: 156 },
  rowPanel({}),
  label('titleLb', { at: [16, 8, 300, 28], look: 'b' }),
  label('tipLb', { at: [316, 8, 232, 28], look: 'r s muted' }),
  itemIcon('itemView', { at: [14, 46, 84] }),
  image({ source: 'icon/swap', at: [104, 72, 32] }),
  rowGroup('wordGrp', { row: NationalDayActWord, flow: 'row', gap: 2, at: [142, 50, 280, 88] }),
  button('excBtn', { colour: 'jade', label: tr(20667), at: [432, 42, 120, 50] }),
  tapGroup(
    'remindGp',
    { at: [412, 98, 148, 52], touchEnabled: true },
    image('tickImg', { source: 'ui/check-on', at: [6, 10, 32] }),
    label({ at: [44, 0, 102, 52], look: 's muted', text: tr(20666) }),
  ),
);

/** Placards that are exchanged together. The set is named by its place in the list. */
export class NationalDayActExcContItem extends rowOf(NationalDayActExcContItemSkin)<PlacardSet> {
  protected override childrenCreated(): void {
    const { PLACARD_EXCHANGE_PLATES_REQ, PLACARD_EXCHANGE_CAUTION_REQ } = NationalDayActConst;
    for (const [part, request] of [
      [this.excBtn, PLACARD_EXCHANGE_PLATES_REQ],
      [this.remindGp, PLACARD_EXCHANGE_CAUTION_REQ],
    ] as const)
      part.on('tap', () => App.ControllerManager.applyFunc(ControllerConst.NationalDayAct, request, this.index));
  }

  protected override dataChanged(): void {
    const event = modelOf(ControllerConst.NationalDayAct)?.actData;
    if (!event) return;
    const { rewardItemId, maxExchangeTime, cost } = this.data;
    const left = event.getExchangesLeft(this.index);
    this.titleLb.text = ItemConfig.getItemName(rewardItemId);
    this.tipLb.markup = App.tr(20669, App.tr(left > 0 ? 1419 : 1420, left), maxExchangeTime);
    this.itemView.update(rewardItemId, 1);
    this.wordGrp.data = cost;
    this.excBtn.enabled = left > 0 && event.canExchangeByIdx(this.index);
    this.tickImg.source = event.getRemindByIdx(this.index) ? 'ui/check-on' : 'ui/check-off';
  }
}
