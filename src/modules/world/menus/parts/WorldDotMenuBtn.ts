/*
 * Draws one medal of the action ring and reports its taps. `setBtnData` turns an action into
 * picture, word, stock and price by way of the tables `looks` and `itemOfAction`. `ActionRing`
 * keeps these buttons and gives them new actions, so each call has to set or hide every part, and
 * the tap handler reads the action at the moment of the tap.
 */
import type { Pair } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { tapGroup } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';
import { itemOfAction, looks } from './actionLooks.ts';

/**
 * Both plates reach beyond the 126 of height: the count begins 14 above the button and the price
 * ends at 154.
 */
const WorldDotMenuBtnSkin = skin(
  { width: 100, height: 126 },
  tapGroup(
    'clickBtn',
    { at: [0, 0, 100, 126] },
    image('medalImg', { at: [0, 0, 100, 100] }),
    image('iconImg', { at: [20, 15, 60, 60] }),
    label('wordLb', { at: [-10, 94, 120, 30], look: 'c lit', size: 24 }),
  ),
  group('countGp', { at: [27, -14, 46, 28] }, frame('ui/plate'), label('countLb', { ...whole, look: 'c x night b' })),
  group(
    'priceGp',
    { at: [4, 124, 92, 30] },
    frame('ui/plate'),
    iconLabel('priceLb', { ...whole, bottom: 1, iconSize: 24, gap: 3, align: 'center', look: 'x night b' }),
  ),
);

/** One round action of a menu over the map, with what it costs. */
export class WorldDotMenuBtn extends withSkin(Component, WorldDotMenuBtnSkin) {
  private type: WorldActionType = WorldActionType.check;

  getType = (): WorldActionType => this.type;

  /** What a tap does, and whether that costs something. */
  get deed(): string {
    // `ActionRing` compares this before and after an update. The same action turning from free to
    // paid changes it, but a different amount does not.
    return `${this.type} ${this.priceGp.visible}`;
  }

  setClickedHandler(handler: (action: WorldActionType) => void): void {
    this.make();
    this.clickBtn.on('tap', () => handler(this.type));
  }

  /** Only the scout's button shows `scoutCost`. */
  setBtnData(action: WorldActionType, scoutCost?: Pair): void {
    this.make();
    const item = itemOfAction[action];
    const owned = item ? getItemCount(item) : 0;
    const [icon, text, medal] = looks[action];
    this.type = action;
    this.medalImg.source = `ui/medal-${medal}`;
    this.iconImg.source = icon;
    this.wordLb.text = App.tr(text);
    this.countGp.visible = !!item;
    this.countLb.text = formatStock(owned);
    // Coins are asked only when the action needs an item and none is held: with 3 held the count
    // shows 3 and no price, with 0 the item's coin price appears. An item without a configured
    // price gives 0, which hides the plate.
    if (item && owned === 0) this.showPrice({ k: ResourceConst.COIN, v: ItemConfig.getItemData(item)?.price ?? 0 });
    else this.showPrice(action === WorldActionType.detect ? scoutCost : undefined);
  }

  private showPrice(price: Pair | undefined): void {
    // A missing price and a price of 0 both hide the plate; its old icon and text then stay in
    // place unseen.
    this.priceGp.visible = !!price?.v;
    if (!price?.v) return;
    this.priceLb.icon = ItemConfig.getItemIcon(price.k) ?? '';
    this.priceLb.text = formatStock(price.v);
  }
}
