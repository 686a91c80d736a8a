import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { handleReply } from '#common/records/handleReply.ts';
import { say } from '#common/tips/say.ts';
import { Log } from '#engine/Log.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import { AvatarConst } from './AvatarConst.ts';
import type { AvatarController } from './AvatarController.ts';
import { orderFor, type PayOrder } from './payment.ts';

type Reply<Name> = ServerMessage<MessageBody<Name>>;

/** Binds the replies to what the player buys for money, and to the gifts that his VIP level brings. */
export function bindPurchases(controller: AvatarController): void {
  controller.registerFunc(AvatarConst.AVATAR_FREE_VIPGIFT_RES, (reply: Reply<'AVATAR_FREE_VIPGIFT_RES'>) => {
    const { model } = controller;
    handleReply(reply, {
      change: (body) => model.updateGiftInfo(body),
      model,
      message: ProtoType.AVATAR_FREE_VIPGIFT_RES,
      rewards: ({ ob }) => ob,
    });
  });
  controller.registerFunc(
    AvatarConst.AVATAR_VIP_GIFT_BUY_RES,
    (reply: Reply<'AVATAR_VIP_GIFT_BUY_RES'>, { v }: { v: number }) => {
      const { model } = controller;
      const isBought = handleReply(reply, {
        change(body) {
          model.updateGiftInfo(body);
          model.notify(ProtoType.AVATAR_VIP_GIFT_BUY_RES, v);
        },
        rewards: ({ ob }) => ob,
      });
      if (!isBought || v !== 0) return;
      // Channels count it twice, like the start.
      for (let times = 0; times < 2; times++)
        void platform.fireEvent(FireEventType.COLLECT, CollectConst.SPENDCURRENCY);
    },
  );
  controller.registerFunc(AvatarConst.AVATAR_RECHARGE_PUSH, (reply: Reply<'AVATAR_RECHARGE_PUSH'>) => {
    const { model } = controller;
    const isPaid = handleReply(reply, {
      change: (body) => model.updateRechargeInfo(body),
      model,
      message: ProtoType.AVATAR_RECHARGE_PUSH,
      rewards: ({ o }) => o,
    });
    if (isPaid) say(5079);
  });

  controller.registerFunc(AvatarConst.AVATAR_GET_RECHGOLD_REQ, (product: number) => {
    void platform.fireEvent(FireEventType.COLLECT, CollectConst.INITIATECHECKOUT);
    controller.avatarProxy.getRechGoldReq(product);
  });
  controller.registerFunc(
    AvatarConst.AVATAR_GET_RECHGOLD_RES,
    (reply: Reply<'AVATAR_GET_RECHGOLD_RES'>, product: number) => {
      const row = AvatarConfig.getRechargeByPid(product);
      const record = controller.model.avatarInfo;
      if (handleReply(reply) && row && record)
        controller.applyFunc(AvatarConst.ACCOUNT_ORDER_REQ, orderFor(row, record, reply.body));
    },
  );
  controller.registerFunc(AvatarConst.ACCOUNT_ORDER_RES, (reply: { s?: number; r?: unknown }, order: PayOrder) => {
    // Without its number no channel can take money for an order.
    if (reply.s === 0 && reply.r) {
      platform.pay({ s: 0, r: reply.r }, order);
      return;
    }
    Log.error('创建订单出错!');
    say(10901);
  });
}
