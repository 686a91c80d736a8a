import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { buyProduct, offerOf } from '#modules/avatar/profile/recharge/products.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { HeroLimitBuyActConst } from './HeroLimitBuyActConst.ts';
import type { HeroLimitBuyActController } from './HeroLimitBuyActController.ts';
import { HeroLimitBuyActSkin } from './HeroLimitBuyActSkin.ts';
import type { HeroPack } from './HeroLimitBuyActVo.ts';

/** The packs on offer, with a tab for each hero. */
export class HeroLimitBuyActView extends viewOf(HeroLimitBuyActSkin)<HeroLimitBuyActController> {
  protected override _resGroup = 'release_10051';
  private taskid = 0;
  private readonly clock = new Ticker(this, (left) => this.showTime(left));

  private get record() {
    return this.controller.model.actData;
  }

  private get pack(): HeroPack | undefined {
    return this.record?.getActDataByTaskId(this.taskid);
  }

  protected override childrenCreated(): void {
    this.buyBtn.on('tap', () => this.pack && this.buy(this.pack));
    this.heroList.onSelect = ({ taskid }) => this.show(taskid);
  }

  /** `pack`: its `taskid`; absent: the first that ends. */
  override open(pack = 0): void {
    super.open();
    this.dlg.title = this.record?.name ?? '';
    this.show(pack);
  }

  override updateByModel(_model?: BaseModel, notice?: Notice): void {
    if (notice && notice !== HeroLimitBuyActConst.closeHeroLimitBuyActView) this.show(this.taskid);
  }

  private show(taskid: number): void {
    this.taskid = taskid;
    const { record, pack } = this;
    if (!record || !pack) {
      App.ViewManager.closeView(this);
      return;
    }
    this.taskid = pack.taskid;
    this.showHero(pack.hero);
    this.showPrice(pack);
    this.heroList.refreshList(
      record.actDataArr.map(({ taskid: id, hero }) => ({ taskid: id, hero, isSelected: id === pack.taskid })),
    );
    this.rewardList.data = pack.reward.map((item) => ({ item, showNum: true, showName: true, showLeftIcon: true }));
    this.clock.start(new Countdown(record.getTimeByTaskId(pack.taskid)));
  }

  private showHero(id: number): void {
    const hero = HeroConfig.getInfo(id);
    if (!hero) return;
    this.groundImg.source = HeroUtils.getHeroImgBgByQuality(id);
    this.heroImg.source = hero.img;
    this.starImg.source = HeroUtils.getHeroXrImgById(id);
    this.nameLab.text = hero.name;
    this.markImg.source = HeroUtils.getHeroMarkByKind(hero.kind);
    this.shuxingImg.source = HeroUtils.getNatureImg(hero.nature);
    this.shuxingLab.text = HeroUtils.getNatureName(hero.nature);
  }

  private showPrice({ type, nowprice, orgprice, taskid }: HeroPack): void {
    const icon = type === undefined ? '' : (ItemConfig.getItemIcon(type) ?? '');
    for (const part of [this.costImg, this.costLab]) part.visible = type !== undefined;
    this.costImg.source = icon;
    this.costLab.text = formatCount(orgprice);
    this.costTipLab.text = type === undefined ? App.tr(20906, formatCount(orgprice)) : App.tr(7726);
    this.buyBtn.price = type === undefined ? undefined : { icon, amount: formatCount(nowprice) };
    this.buyBtn.label = type === undefined ? offerOf(this.record?.getPidByTaskId(taskid)) : App.tr(9100);
  }

  private showTime(left: number): void {
    this.timeLab.text = left > 0 ? App.tr(12003, DateUtils.formatByType(1000 * left, 5)) : App.tr(3005);
    this.buyBtn.enabled = left > 0 && this.pack?.isExist === true;
  }

  private buy({ type, nowprice, taskid }: HeroPack): void {
    if (type === undefined) {
      buyProduct(this.record?.getPidByTaskId(taskid) ?? 0);
      return;
    }
    askPrice({ k: type, v: nowprice }, 12138, () => this.applyFunc(HeroLimitBuyActConst.FRAGMENTACT_BUY_REQ, taskid));
  }

  override close(): void {
    super.close();
    this.controller.model.notify(HeroLimitBuyActConst.closeHeroLimitBuyActView);
  }
}
