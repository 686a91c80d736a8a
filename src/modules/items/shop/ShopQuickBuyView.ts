import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { type QuickRow, ShopConfig } from './ShopConfig.ts';
import type { ShopQuickBuy } from './ShopConst.ts';
import { ShopQuickBuySkin } from './ShopQuickBuySkin.ts';

const [rowStep, around, mostRows] = [104, 142, 5];

/** Sells what the player lacks without leading him away from where he needs it. */
export class ShopQuickBuyView extends viewOf(ShopQuickBuySkin) {
  private rows: readonly QuickRow[] = [];

  override open({ shopType }: { readonly shopType: ShopQuickBuy }): void {
    super.open();
    this.rows = ShopConfig.getQuickPurchaseByType(shopType);
    this.dlg.dlgHeight = around + rowStep * Math.min(mostRows, this.rows.length);
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  private draw(): void {
    const [first] = this.rows;
    if (!first) return;
    this.dlg.title = first.title;
    this.topLb.text = App.tr(12169, ItemConfig.getItemName(first.top), formatCount(getItemCount(first.top)));
    this.list.refreshList([...this.rows]);
  }
}
