import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { hearGains } from '../../costs/hearGains.ts';
import { priceOf } from '../../costs/priceOf.ts';
import { getItemCount } from '../held.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { ItemOfferSkin } from '../ItemOfferSkin.ts';
import { shielded } from '../useItem.ts';

interface Usable {
  readonly id: number;
  readonly callback: (id: number, isBuy: boolean) => unknown;
  /** The items can't be used yet. */
  readonly isCD: boolean;
}

/** An item that can be used, or bought for that. */
export class ItemListUseRender extends rowOf(ItemOfferSkin)<Usable> {
  protected override childrenCreated(): void {
    this.useBtn.on('tap', this.use, this);
    hearGains(this, () => this.dataChanged());
  }

  protected override dataChanged(): void {
    const { id, isCD } = this.data;
    const { price = 0, desc = '' } = ItemConfig.getItemData(id) ?? {};
    const owned = getItemCount(id);
    this.itemView.update(id, owned || '', true);
    this.nameLb.text = ItemConfig.getItemName(id);
    this.descLb.text = desc;
    this.useBtn.enabled = !isCD;
    this.useBtn.colour = owned > 0 ? 'jade' : 'blue';
    this.useBtn.label = isCD ? App.tr(10244) : owned > 0 ? App.tr(10236) : '';
    this.useBtn.price = isCD || owned > 0 ? undefined : priceOf(ResourceConst.COIN, price);
  }

  private use(): void {
    const { id, callback } = this.data;
    const use = () => callback(id, getItemCount(id) === 0);
    if (ItemConfig.getItemEffecttype(id) === PackEff.WARFREE) shielded(use);
    else use();
  }
}
