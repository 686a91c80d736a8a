import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { festival, whileOn } from './festival.ts';
import { GiftBox, MoonCakeActViewType } from './MoonCakeActConst.ts';

const MoonGiveItemSkin = skin(
  { width: 564, height: 178 },
  rowPanel({}),
  itemIcon('itemView', { at: [14, 14, 84] }),
  label('nameLb', { at: [112, 8, 300, 28], look: 'b' }),
  label('descLb', { at: [112, 34, 436, 48], look: 's muted lines', mostLines: 2 }),
  label('sendLb', { at: [112, 86, 300, 26], look: 's' }),
  label('hasLb', { at: [112, 112, 300, 26], look: 's' }),
  label('openLb', { at: [112, 138, 300, 26], look: 's' }),
  button('giveBtn', { at: [432, 104, 120, 50] }),
);

/** Text ids of a count that is there, and of none. */
const words = { send: [20445, 20446], has: [20447, 20448], open: [20449, 20450] } as const;
const told = (count: number, [some, none]: readonly [number, number]) => App.tr(count === 0 ? none : some, count);

/** How many of a mooncake can be given away, and opened. */
export class MoonGiveItem extends rowOf(MoonGiveItemSkin)<string> {
  private canSend = 0;

  protected override childrenCreated(): void {
    this.giveBtn.on('tap', () => whileOn(() => this.act()));
  }

  protected override dataChanged(): void {
    const event = festival()?.actData;
    if (!event) return;
    this.canSend = event.getCanSendMoon(this.data);
    this.itemView.update(Number(this.data), 1);
    this.nameLb.text = ItemConfig.getItemName(this.data);
    this.descLb.text = ItemConfig.getItemData(this.data)?.desc ?? '';
    this.sendLb.markup = told(Math.max(0, this.canSend), words.send);
    this.hasLb.markup = told(event.getHasGotMoon(this.data), words.has);
    this.openLb.markup = told(event.getLimitNum(this.data), words.open);
    const canSend = this.canSend > 0;
    assign(this.giveBtn, { colour: canSend ? 'jade' : 'blue', label: App.tr(canSend ? 20441 : 20442) } as const);
  }

  /** Gives cakes. Who has none is led to where they are made. */
  private act(): void {
    if (this.canSend > 0)
      App.ViewManager.open(ViewConst.MoonCakeActBoxView, { type: GiftBox.give, itemId: Number(this.data) });
    else App.ViewManager.getOpenView(ViewConst.MoonCakeActView)?.openSelectView(MoonCakeActViewType.make);
  }
}
