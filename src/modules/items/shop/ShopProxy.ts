import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { ShopUpdate } from './messages.ts';
import type { ShopController } from './ShopController.ts';

/** What the shops ask of the server, and what its answers do. */
export class ShopProxy extends BaseProxy<ShopController> {
  constructor(controller: ShopController) {
    super(controller);
    this.listen(['SHOP_TIME_OPEN_PUSH', 'SHOP_TIME_RED_RES', 'HONORSHOP_UPDATE_PUSH'], (update) => this.merge(update));
    this.listen('SHOP_BUY_RES', ({ ob }) => {
      ItemUtils.showItems(ob);
      this.model.notify();
    });
    this.listen('SHOP_TIME_BUY_RES', (bought) => {
      this.model.addBuyGoodRecord(bought);
      this.model.notify();
      ItemUtils.showItems(bought.ob);
    });
    this.listen('SHOP_TIME_REFRESH_RES', (update) => {
      say(12173);
      this.merge(update);
    });
  }

  buy = (pid: number, num: number) => this.requestInTurn('SHOP_BUY_REQ', { pid, num });

  loadState = () => this.requestAlways('SHOP_TIME_STATE_REQ', {}).done();
  renewState = (accepted: () => void) => this.requestSilently('SHOP_TIME_STATE_REQ', {}, accepted);
  seen = () => this.requestAlways('SHOP_TIME_RED_REQ', {});
  buyTimed = (pid: number) => this.requestInTurn('SHOP_TIME_BUY_REQ', { pid });
  refresh = () => this.request('SHOP_TIME_REFRESH_REQ', {});

  loadHonour = () => this.requestAlways('HONORSHOP_LOAD_REQ', {}, (update) => this.merge(update));
  buyHonour = (pid: number) =>
    this.requestInTurn('HONORSHOP_BUY_REQ', { pid }, (update) => {
      this.merge(update);
      ItemUtils.showItems(update.ob);
    });

  private merge(update: ShopUpdate): void {
    this.model.udpateShopData(update);
    this.model.notify();
  }
}
