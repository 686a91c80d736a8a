import { askFirst } from '#common/alerts/askFirst.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { buyProduct, productPrice } from '#modules/avatar/profile/recharge/products.ts';
import { endless } from '../activity/ActivityVo.ts';
import type { FirstGiftController } from './FirstGiftController.ts';
import { FirstGiftSkin } from './FirstGiftSkin.ts';

const cream = '0xfff0c8';

/** Four ways to make the first purchase, and what it brings besides. */
export class FirstGiftView extends viewOf(FirstGiftSkin)<FirstGiftController> {
  protected override _resGroup = 'release_10029';
  private readonly clock = new Ticker(this, (left) => {
    this.titleTime.text = left > 0 ? App.tr(1403, DateUtils.formatByType(1000 * left, 5)) : App.tr(3005);
    for (const [, goBtn] of this.tiers) goBtn.enabled = left > 0;
  });

  private get tiers() {
    return [
      [this.titleLb0, this.goBtn0],
      [this.titleLb1, this.goBtn1],
      [this.titleLb2, this.goBtn2],
      [this.titleLb3, this.goBtn3],
    ] as const;
  }

  protected override childrenCreated(): void {
    for (const [tier, [, goBtn]] of this.tiers.entries()) goBtn.on('tap', () => this.choose(tier));
  }

  override open(): void {
    super.open();
    const record = this.controller.model.actData;
    if (!record) return;
    this.dlg.title = record.name;
    for (const [tier, [titleLb, goBtn]] of this.tiers.entries()) {
      const { gold = 0, doublerebate = 0 } = AvatarConfig.getRechargeByPid(record.pids[tier] ?? 0) ?? {};
      titleLb.text = App.tr(20127, formatCount(gold + doublerebate));
      goBtn.label = productPrice(record.pids[tier]);
    }
    const looks = { hideName: true, textColor: cream } as const;
    this.itemList.data = record.rw.map(({ k: id, v: num }) => ({ id, num, param: looks }));
    this.timeGrp.visible = record.ty !== endless;
    this.clock.start(this.timeGrp.visible ? new Countdown(record.getActivityLeftCD()) : undefined);
    App.MCUtils?.addUIEffect(this.effGroup, 'weapon', 0, 0, -1);
  }

  /** The last tier is the best deal: whoever chooses another is asked. */
  private choose(tier: number): void {
    if (tier === 3) this.buy(tier);
    else askFirst(App.tr(20129), () => this.buy(tier));
  }

  private buy(tier: number): void {
    const product = this.controller.model.actData?.pids[tier];
    App.ViewManager.closeView(this);
    if (product) buyProduct(product);
  }

  override close(): void {
    super.close();
    App.MCUtils?.removeEffect(this.effGroup, 'weapon');
  }
}
