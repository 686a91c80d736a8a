import { LoginUtil } from '#boot/LoginUtil.ts';
import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { DATA_LOADED } from '#framework/login/LoginConst.ts';
import { unanswered } from '#framework/net/Http.ts';
import { ofLord } from '#framework/ofLord.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { orderFor, type PayOrder } from '../payment.ts';

/** A reply of the account server. */
interface Reply {
  readonly s?: number;
  /** The order's number. */
  readonly r?: unknown;
}

/** Tells later whether the lord who plays now still does: a purchase takes seconds, in which he may log out. */
function presence(): () => boolean {
  const { logins, accountData } = LoginUtil;
  const server = accountData?.lastServer;
  return () => logins === LoginUtil.logins && server === LoginUtil.accountData?.lastServer;
}

/** The messages of what the player buys for money, and of the gifts that his VIP level brings. */
export class PurchaseProxy extends BaseProxy<AvatarController> {
  /** The newest order of each product. */
  @ofLord private accessor orders = new Map<string, ServerRequest>();
  /** The lord, and how many purchases of his the player has been told of. */
  private told: { readonly lord: number | undefined; readonly count: number } | undefined;

  constructor(controller: AvatarController) {
    super(controller);
    this.listen('AVATAR_RECHARGE_PUSH', (paid, key) => {
      this.model.updateRechargeInfo(paid);
      this.model.notify(key);
      ItemUtils.showItems(paid.o);
      // While all is loaded anew the player hears of nothing.
      if (!App.readyNotify) return;
      say(5079);
      this.told = this.purchases;
    });
    // Others have arrived during a load, or while there was no connection.
    this.receiveServerMsg(DATA_LOADED, () => {
      const { told, purchases } = this;
      if (told && told.lord === purchases.lord && purchases.count > told.count) say(5079);
      this.told = purchases;
    });
  }

  private get purchases() {
    const { id, rs = [] } = this.model.avatarInfo ?? {};
    return { lord: id, count: rs.reduce((sum, { v }) => sum + v, 0) };
  }

  avatarFreeVipGiftReq = (v: number) =>
    this.request('AVATAR_FREE_VIPGIFT_REQ', { v }, (gift, key) => {
      this.model.updateGiftInfo(gift);
      this.model.notify(key);
      ItemUtils.showItems(gift.ob);
    });

  avatarVipGiftBuyReq = (v: number) =>
    this.request('AVATAR_VIP_GIFT_BUY_REQ', { v }, (gift, key) => {
      this.model.updateGiftInfo(gift);
      this.model.notify(key, v);
      ItemUtils.showItems(gift.ob);
      if (v !== 0) return;
      // Channels count it twice, like the start.
      for (let times = 0; times < 2; times++)
        void platform.fireEvent(FireEventType.COLLECT, CollectConst.SPENDCURRENCY);
    });

  /** A purchase asks the game server for its gold, then the account server for an order. A tap during either is none. */
  getRechGoldReq = (pid: number): void => {
    if (this.isOrdering(pid)) return;
    void platform.fireEvent(FireEventType.COLLECT, CollectConst.INITIATECHECKOUT);
    const stays = presence();
    this.request('AVATAR_GET_RECHGOLD_REQ', { pid }, (gold) => {
      const product = AvatarConfig.getRechargeByPid(pid);
      const record = this.model.avatarInfo;
      if (product && record && stays()) this.accountOrderReq(orderFor(product, record, gold));
    });
  };

  accountOrderReq = (order: PayOrder): void => {
    const { createOrderURI } = App.gameCfg;
    const { count } = this.purchases;
    const stays = presence();
    const answered = (reply: Reply) => {
      if (!stays()) return;
      // What has arrived meanwhile needs no answer.
      if (reply.s !== unanswered || this.purchases.count === count) accountOrderRes(reply, order);
    };
    if (!createOrderURI) answered({});
    else if (!this.isOrdering(order.productId)) {
      this.receiveServerMsgOnce(createOrderURI, answered);
      this.orders.set(String(order.productId), this.sendHttpMsg(createOrderURI, { ...order }));
    }
  };

  private isOrdering(product: PayOrder['productId']): boolean {
    return this.orders.get(String(product))?.waiting === true;
  }
}

function accountOrderRes({ s, r }: Reply, order: PayOrder): void {
  // Without its number no channel can take money for an order.
  if (s === 0 && r) {
    platform.pay({ s, r }, order);
    return;
  }
  Log.error('创建订单出错!');
  say(s === unanswered ? 10906 : 10901);
}
