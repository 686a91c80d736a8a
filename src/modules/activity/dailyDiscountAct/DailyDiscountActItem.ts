import { PackRow } from '#common/rewards/rows/PackRow.ts';
import { App } from '#framework/App.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { buyProduct, productPrice } from '#modules/avatar/profile/recharge/products.ts';
import type { SoldDailyPack } from './DailyDiscountActVo.ts';

/** A pack that is sold once a day. */
export class DailyDiscountActItem extends PackRow<SoldDailyPack> {
  protected override dataChanged(): void {
    const { pid, packName, reward: award, isBuy } = this.data;
    const product = AvatarConfig.getRechargeByPid(pid);
    this.showPack({
      name: product ? App.tr(12007, packName, product.gold) : '',
      award,
      limit: product ? App.tr(isBuy ? 12000 : 12001) : '',
      price: productPrice(pid),
      isSoldOut: isBuy === 1,
      soldOut: App.tr(12002),
    });
  }

  protected buy(): void {
    buyProduct(this.data.pid);
  }
}
