import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { FirstChargeVo } from './FirstChargeVo.ts';

export class FirstChargeModel extends ActivityBaseModel<FirstChargeVo> {
  /** 1 while the lord looks at the page for the first time today. */
  preRed = 0;

  constructor() {
    super(ActivityIds.FIRST_CHARGE, FirstChargeVo, ViewConst.FirstCharge);
  }

  protected override gainsOf = claimedGains;

  /** A picture for each chapter. */
  get banners(): string[] {
    return this.actData?.banner.split(';') ?? [];
  }

  /** There is still a first top-up to be made. */
  getCanOpenLvBuView(): boolean {
    return this.openState && !this.actData?.hasBuyGiftByGiftId(1);
  }

  protected override getTodo(): number {
    const { confs = {} } = this.actData ?? {};
    return Object.values(confs).filter(({ sec }) => this.actData?.isClaimable(sec)).length;
  }
}
