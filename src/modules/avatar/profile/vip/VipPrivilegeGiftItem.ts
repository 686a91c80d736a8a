import { askPrice } from '#common/alerts/askPrice.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { VipPrivilegeListItem } from './VipPrivilegeListItem.ts';

/** The pack that a VIP level may buy once. */
export class VipPrivilegeGiftItem extends VipPrivilegeListItem {
  protected override dataChanged(): void {
    const { vipLv } = this.data.itemData;
    const { giftid, nowprice = 0, orgprice = 0 } = AvatarConfig.getVipInfo(vipLv) ?? {};
    this.titleLb.text = App.tr(10377, vipLv);
    this.showRewards(giftid);
    this.worthLb.text = formatCount(orgprice);
    this.priceLb.text = formatCount(nowprice);
    this.getBtn.colour = 'blue';
    this.showState(10385, 10384);
  }

  protected take(level: number): void {
    const controller = controllerOf(ControllerConst.Avatar);
    if (controller?.model.isHadBuyVipGift(level)) {
      say(10382);
      return;
    }
    const price = { k: ItemIds.GOLD, v: AvatarConfig.getVipInfo(level)?.nowprice ?? 0 };
    askPrice(price, 10383, () => controller?.applyFunc(AvatarConst.AVATAR_VIP_GIFT_BUY_REQ, level));
  }
}
