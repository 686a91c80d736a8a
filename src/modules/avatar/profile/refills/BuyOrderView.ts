import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { BuyOrderViewSkin } from './BuyOrderViewSkin.ts';
import { BuyView, type Refill } from './BuyView.ts';

/** Sells orders, and shows when the next one comes by itself. */
export class BuyOrderView extends BuyView {
  override skin = BuyOrderViewSkin;
  declare readonly cdLb: Label;
  private ticker: Ticker | undefined;

  protected readonly refill: Refill = {
    item: ItemIds.MOVE_ARMY,
    each: 'buyOrders',
    limit: 'ordersLimit',
    gain: 10254,
    question: 10253,
    request: AvatarConst.AVATAR_SHAS_BUY_REQ,
    left: (model) => model.getLeftBuyOrderTime(),
    costOf: AvatarConfig.getBuyOrderCost,
  };

  protected override refresh(): void {
    super.refresh();
    this.ticker ??= new Ticker(this.cdLb, (left) => this.showRest(left));
    this.ticker.start(new Countdown(this.controller.model.getShasLeftTime()));
  }

  private showRest(left: number): void {
    this.cdLb.visible = left > 0;
    this.cdLb.text = App.tr(10400, DateUtils.formatByType(1000 * left, 3));
  }
}
