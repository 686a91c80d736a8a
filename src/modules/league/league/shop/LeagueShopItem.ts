import { str2kv1 } from '#common/cells/pairs.ts';
import { showPrice } from '#common/costs/priceOf.ts';
import { GoodSkin } from '#common/goods/GoodSkin.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { say } from '#common/tips/say.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { GoodRow } from '../tables/rows.ts';

interface LeagueGood {
  readonly shop: GoodRow;
  readonly hadBuy: number;
}

/** A ware of the alliance's shop. */
export class LeagueShopItem extends rowOf(GoodSkin)<LeagueGood> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected override dataChanged(): void {
    const { shop, hadBuy } = this.data;
    const { k: item, v: count } = str2kv1(shop.shopnum);
    const left = shop.limittime - hadBuy;
    this.name = `good${shop.id}`;
    this.nameLb.text = ItemConfig.getItemName(item);
    this.itemView.update(item, count);
    this.haveLb.text = App.tr(5102, left);
    showPrice(this.buyBtn, ResourceConst.LC, shop.dedicate, left > 0 ? undefined : App.tr(5273));
  }

  private buy(): void {
    const { id, type, dedicate } = this.data.shop;
    if (getItemCount(ResourceConst.LC) < dedicate) say(5103);
    else App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_SHOP_BUY_REQ, id, type);
  }
}
