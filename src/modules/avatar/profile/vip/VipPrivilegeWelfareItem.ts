import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { VipPrivilegeListItem } from './VipPrivilegeListItem.ts';

/** The free gift of a VIP level. */
export class VipPrivilegeWelfareItem extends VipPrivilegeListItem {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getBtn.colour = 'jade';
    this.strikeLine.visible = false;
    this.priceGrp.visible = false;
    this.worthGrp.top = this.priceGrp.top;
  }

  protected override dataChanged(): void {
    const { vipLv } = this.data.itemData;
    const { giftdrop, giftprice = 0 } = AvatarConfig.getVipInfo(vipLv) ?? {};
    this.titleLb.text = App.tr(10378, vipLv);
    this.showRewards(giftdrop);
    this.worthLb.text = formatCount(giftprice);
    this.showState(10387, 10388);
  }

  protected take(level: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_FREE_VIPGIFT_REQ, level);
  }
}
