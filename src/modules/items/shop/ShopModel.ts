import { Countdown } from '#common/time/Countdown.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { GoodKind } from '#framework/ids/GoodKind.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ShopUpdate } from './messages.ts';
import { type GoodRow, ShopConfig } from './ShopConfig.ts';
import { ShopConst } from './ShopConst.ts';

/** A ware as a shop shows it. */
export interface ShopGood {
  readonly shopType: ShopType;
  readonly good: GoodRow;
  /** How often it was bought; only in the timed shop. */
  readonly num?: number;
  /** Only in the honour shop. */
  readonly saleOut?: boolean;
}

/** What the shops offer this player. */
export class ShopModel extends BaseModel {
  /** Refreshes of the timed shop that are used. */
  r = 0;
  /** Its goods, and how often each was bought. */
  p: readonly Reward[] = [];
  io = false;
  red = 0;
  /** Seconds until it closes, or opens, when the server told them last. */
  cd = 0;
  private rest = new Countdown(0);
  /** Absent until it is loaded. */
  honorShop: readonly ShopGood[] | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { ShopMain, HomeUi, HomeHead, ShopQuickBuy, RecruitAwardView, PrisonMain, OverView } = ViewConst;
    this.addListenerView(ShopMain, HomeUi, HomeHead, ShopQuickBuy, RecruitAwardView, PrisonMain, OverView);
  }

  // ---- what the server tells ----

  udpateShopData({ r, p, io, red, cd, shop, bi }: ShopUpdate): void {
    this.r = r ?? this.r;
    this.p = p ?? this.p;
    this.red = red ?? this.red;
    if (io !== undefined) this.io = io === 1;
    if (cd !== undefined) {
      this.cd = cd;
      this.rest = new Countdown(cd);
    }
    if (shop) this.setHonorShop(shop);
    if (bi) this.updateHonorShop(bi);
    this.controller?.applyFunc(ShopConst.openShopTimer);
  }

  setHonorShop(ids: readonly number[]): void {
    this.honorShop = ids
      .toSorted((a, b) => a - b)
      .flatMap((id) => ShopConfig.getHonorShop(id) ?? [])
      .map((good) => ({ shopType: ShopType.HONOR, good, saleOut: false }));
  }

  /** With the goods that were bought. */
  updateHonorShop(ids: readonly number[]): void {
    this.honorShop = this.honorShop?.map((entry) => ({
      ...entry,
      saleOut: entry.saleOut || ids.includes(entry.good.id),
    }));
  }

  addBuyGoodRecord({ b }: { readonly b: Reward }): void {
    const isKnown = this.p.some(({ k }) => k === b.k);
    this.p = isKnown ? this.p.map((entry) => (entry.k === b.k ? b : entry)) : [...this.p, b];
  }

  // ---- what the screens ask ----

  isTimeShopOpen(): boolean {
    return this.io;
  }

  getBuyTimes(good: number): number {
    return this.p.find(({ k }) => k === good)?.v ?? 0;
  }

  /** Wares of the normal shop for this player, or those of the timed one. */
  getGoods(shopType: ShopType, kind: GoodKind): ShopGood[] {
    if (shopType !== ShopType.NORMAL)
      return this.p.flatMap(({ k, v }) => {
        const good = ShopConfig.getRanShop(k);
        return good?.kind === kind ? [{ shopType, good, num: v }] : [];
      });
    const level = modelOf(ControllerConst.Avatar)?.avatarInfo?.lv ?? 0;
    return ShopConfig.getBaseGoods(kind)
      .filter(({ lowLv, topLv }) => lowLv <= level && level <= topLv)
      .map((good) => ({ shopType, good }));
  }

  /** Seconds. */
  getLeftTime(): number {
    return this.rest.left;
  }

  isNeedRefresh(): boolean {
    return this.cd >= 0 && this.getLeftTime() === 0;
  }

  /** Price of the next refresh; 0 for a free one, −1 if there is none left. */
  getRefreshCost(): number {
    return ShopConfig.getRefreshParam()[this.r] ?? -1;
  }

  getRefreshTotal(): number {
    return ShopConfig.getRefreshParam().length;
  }

  getLeftRefreshTime(): number {
    return this.getRefreshTotal() - this.r;
  }

  getRedNum(): number {
    return this.red;
  }

  /** The player has not seen the wares of the timed shop yet. */
  isNeedRefreshRed(): boolean {
    return this.io && this.red === 1;
  }
}
