import { channelFeatures } from '#common/game/channelFeatures.ts';
import { buyProduct, offerOf, productOf } from '#modules/avatar/profile/recharge/products.ts';
import { type GiftPackLooks, GiftPackView } from './GiftPackView.ts';
import type { MoneyPackRow } from './MoneyPackVo.ts';

export abstract class MoneyPackView<Row extends MoneyPackRow> extends GiftPackView<Row> {
  protected abstract levelOf(pack: Row): string;

  protected looksOf(pack: Row): GiftPackLooks {
    return {
      level: this.levelOf(pack),
      fullPrice: channelFeatures.getPriceText(pack.orgprice),
      price: offerOf(productOf(pack.pid)),
    };
  }

  protected buy({ pid }: Row): void {
    buyProduct(productOf(pid));
  }
}
