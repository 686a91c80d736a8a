import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import type { Source } from './sources.ts';

const GetItemCellSkin = skin(
  { width: 524 },
  frame('ui/panel-light'),
  slot('placeSlot', { at: [12, 12, 72] }),
  itemIcon('itemView', { at: [12, 12, 72, 72], canTouch: false }),
  group(
    { left: 96, top: 0, width: 290, minHeight: 96, flow: 'column', gap: 2, padding: [14, 0, 14, 0] },
    label('nameLb', { width: 290, height: 28, look: 'b' }),
    label('lineLb', { width: 290, look: 's muted lines', mostLines: 2 }),
    rowGroup('dropList', {
      row: CommIconRender,
      flow: 'tile',
      width: 290,
      gap: 4,
      gapY: 4,
      rowWidth: 54,
      rowHeight: 54,
    }),
  ),
  label('noteLb', { at: [386, 6, 132, 22], look: 'c x muted' }),
  button('goBtn', { colour: 'blue', at: [392, 27, 120, 50] }),
);

/** One source of an item, with the way there. */
export class GetItemCellRender extends rowOf(GetItemCellSkin)<Source> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => this.data.go());
  }

  protected override dataChanged(): void {
    const { name, line, item, icon = '', number = '', drops = [], note = '', button } = this.data;
    const isFace = icon.startsWith('hero/');
    this.itemView.visible = !!item;
    if (item) this.itemView.update(item, '', true);
    assign(this.placeSlot, {
      visible: !item,
      icon: isFace ? '' : icon,
      face: isFace ? icon : '',
      count: number,
    });
    this.nameLb.text = name;
    this.lineLb.markup = line;
    this.dropList.visible = drops.length > 0;
    this.dropList.data = drops.map((drop) => ({ item: drop, hideEff: true }));
    this.noteLb.text = note;
    this.goBtn.label = App.tr(button);
  }
}
