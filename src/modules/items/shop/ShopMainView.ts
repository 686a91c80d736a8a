import { FunctionID } from '#boot/platform/FunctionID.ts';
import { askPrice } from '#common/alerts/askPrice.ts';
import { getItemCount } from '#common/items/held.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { GoodKind } from '#framework/ids/GoodKind.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ShopConst } from './ShopConst.ts';
import type { ShopController } from './ShopController.ts';
import { ShopMainSkin } from './ShopMainSkin.ts';
import type { ShopModel } from './ShopModel.ts';

const { NORMAL, HONOR, TIMELIMIT } = ShopType;
const closedHint = 1;

/** All shops, on one page each. */
export class ShopMainView extends viewOf(ShopMainSkin)<ShopController> {
  private readonly clock = new Ticker(this, (left) => {
    this.timeLb.text = App.tr(12136) + DateUtils.formatByType(1000 * left, 1);
  });

  protected override childrenCreated(): void {
    this.setResGp('release_shop');
    this.tabList.onSelectHandler = (shop) => this.changeShopType(shop as ShopType);
    this.goodBtns.onSelectHandler = (kind) => this.changeGoodSkind(kind as GoodKind);
    this.refreshBtn.on('tap', this.refreshTimeShop, this);
    this.goldPurse.on('tap', () => checkFirstGift());
    this.coinPurse.on('tap', () => App.ViewManager.open(ViewConst.CurrencyConversion));
    const canRecharge = platform.enableFunc(FunctionID.RECHARGE);
    for (const purse of [this.goldPurse, this.coinPurse]) purse.plus = canRecharge;
  }

  private get model(): ShopModel {
    return this.controller.model;
  }

  override *drawAhead(): Generator<void> {
    this.tabList.openSeclect(NORMAL);
    this.goodBtns.openSeclect(GoodKind.RES);
    this.draw();
    yield* this.goodList.fillAhead(this.model.getGoods(NORMAL, GoodKind.RES), 9);
  }

  override open(shop: ShopType = NORMAL, kind: GoodKind = GoodKind.RES): void {
    super.open();
    this.dataReloaded();
    this.tabList.openSeclect(shop);
    this.goodBtns.openSeclect(kind);
    this.draw();
  }

  override dataReloaded(): void {
    this.applyFunc(ShopConst.HONORSHOP_LOAD_REQ);
    if (this.model.isNeedRefreshRed()) this.applyFunc(ShopConst.SHOP_TIME_RED_REQ);
  }

  /** Prices may be in the player's reach now, or out of it. */
  override updateByModel(): void {
    this.draw();
  }

  changeShopType(shop: ShopType): void {
    if (shop === TIMELIMIT && !this.model.isTimeShopOpen()) {
      Toast.showTipsDownToUp(TipsConfig.getHintContent(closedHint) ?? '');
      return;
    }
    this.tabList.openSeclect(shop);
    this.draw();
  }

  changeGoodSkind(kind: GoodKind): void {
    this.goodBtns.openSeclect(kind);
    this.goodList.scrollToTop();
    this.draw();
  }

  // ---- what stands there ----

  private draw(): void {
    const { model, tabList } = this;
    if (tabList.getCurView() === TIMELIMIT && !model.isTimeShopOpen()) tabList.openSeclect(NORMAL);
    const shop = tabList.getCurView();
    this.norGrp.visible = shop === NORMAL;
    this.jgGrp.visible = shop === HONOR;
    this.timeGrp.visible = shop === TIMELIMIT;
    this.otherGp.visible = shop !== HONOR;
    if (shop === NORMAL) this.goodList.refreshList(model.getGoods(NORMAL, this.goodBtns.getCurView() as GoodKind));
    else if (shop === HONOR) this.jgList.refreshList([...(model.honorShop ?? [])]);
    else this.drawTimeShop();
    this.showBalances();
  }

  private drawTimeShop(): void {
    const { model } = this;
    const section = (title: number, kind: GoodKind) => ({
      title: App.tr(title),
      listData: model.getGoods(TIMELIMIT, kind),
    });
    this.timeGoodList.refreshList([section(20198, GoodKind.OTHER), section(20199, GoodKind.RES)]);
    this.clock.start(new Countdown(model.getLeftTime()));
    const [left, cost] = [model.getLeftRefreshTime(), model.getRefreshCost()];
    this.refreshLb.text = left > 0 ? App.tr(12147, left, model.getRefreshTotal()) : App.tr(20132);
    this.refreshBtn.price = cost > 0 ? { icon: 'icon/coin', amount: formatCount(cost) } : undefined;
    this.refreshBtn.label = App.tr(cost === 0 ? 12140 : 12137);
    this.refreshBtn.grey = left <= 0;
  }

  private showBalances(): void {
    this.goldPurse.amount = formatStock(getItemCount(ResourceConst.GOLD));
    this.coinPurse.amount = formatStock(getItemCount(ResourceConst.COIN));
    this.jgPurse.amount = formatStock(getItemCount(ResourceConst.JGCOIN));
  }

  refreshTimeShop(): void {
    const price = () => ({ k: ResourceConst.COIN, v: this.model.getRefreshCost() });
    const refresh = () => this.applyFunc(ShopConst.SHOP_TIME_REFRESH_REQ);
    if (price().v > 0) askPrice(price, 12141, refresh);
    else refresh();
  }
}
