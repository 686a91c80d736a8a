import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { itemIcon } from '#common/items/nodes.ts';
import type { Nesting } from '#common/lists/finishWithin.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { festival, whileOn } from './festival.ts';
import { MoonCakeActConst } from './MoonCakeActConst.ts';

const MoonMakeItemSkin = skin(
  { width: 564, height: 232 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72] }),
  label('nameLb', { at: [96, 12, 452, 28], look: 'b' }),
  label('descLb', { at: [96, 40, 452, 44], look: 's muted lines', mostLines: 2 }),
  label({ at: [16, 90, 300, 24], look: 's muted b', text: tr(20440) }),
  commonList('partsGrp', {
    row: CommIconRender,
    direction: ListDirection.horizontal,
    tileLayout: true,
    orientation: 'columns',
    horizontalGap: 4,
    itemWidth: 97,
    itemHeight: 106,
    at: [12, 116, 400, 108],
  }),
  button('makeBtn', { colour: 'jade', label: tr(20434), at: [432, 142, 120, 50] }),
);

/** A mooncake, and what it is made of. */
export class MoonMakeItem extends rowOf(MoonMakeItemSkin)<string> implements Nesting {
  protected override childrenCreated(): void {
    this.makeBtn.on('tap', () =>
      whileOn(() =>
        App.ControllerManager.applyFunc(ControllerConst.MoonCakeAct, MoonCakeActConst.CAKE_MAKE_REQ, this.data),
      ),
    );
  }

  protected override dataChanged(): void {
    const event = festival()?.actData;
    if (!event) return;
    this.itemView.update(Number(this.data), 1);
    this.nameLb.text = ItemConfig.getItemName(this.data);
    this.descLb.text = ItemConfig.getItemData(this.data)?.desc ?? '';
    this.makeBtn.enabled = event.getMoonCanMake(this.data);
    this.partsGrp.refreshList(
      event.getMoonMakeData(this.data).map(({ k: id, v: c }) => {
        const held = getItemCount(id);
        const numText = App.tr(held >= c ? 20443 : 20444, held, c);
        return { item: { id, c }, showNum: true, showName: true, numText };
      }),
    );
    this.partsGrp.scrollToLeft();
  }

  scrollerFinish(): void {
    this.partsGrp.scrollerFinish();
  }
}
