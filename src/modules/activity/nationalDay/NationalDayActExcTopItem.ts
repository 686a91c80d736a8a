import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';

const NationalDayActExcTopItemSkin = skin(
  { width: 132, height: 206 },
  rowPanel({}),
  itemIcon('itemView', { at: [30, 8, 72] }),
  label('nameLb', { at: [6, 82, 120, 42], look: 'c x b lines middle', mostLines: 2 }),
  label('numLb', { at: [8, 122, 116, 26], look: 'c b' }),
  button('giveBtn', { colour: 'blue', label: tr(20663), at: [10, 148, 112, 50] }),
);

/** A placard, and how many the lord has of it. */
export class NationalDayActExcTopItem extends rowOf(NationalDayActExcTopItemSkin)<number> {
  protected override childrenCreated(): void {
    this.giveBtn.on('tap', this.give, this);
  }

  protected override dataChanged(): void {
    const held = getItemCount(this.data);
    this.itemView.update(this.data);
    this.nameLb.text = ItemConfig.getItemName(this.data);
    this.numLb.text = held;
    this.numLb.look = held > 0 ? 'c b good' : 'c b muted';
    this.giveBtn.enabled = held > 0;
  }

  private give(): void {
    if (getItemCount(this.data) <= 0) say(20664);
    else if ((modelOf(ControllerConst.NationalDayAct)?.actData?.getSendTimes() ?? 0) <= 0) say(20665);
    else App.ViewManager.open(ViewConst.NationalDayActBoxView, this.data);
  }
}
