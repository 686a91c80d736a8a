import { addUse } from '#common/items/useItem.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { addGiftMessage } from '#modules/chat/chat/list/giftMessages.ts';
import type { ChatMsg } from '#modules/chat/chat/messages.ts';
import { GiftBox, MoonCakeActConst } from './MoonCakeActConst.ts';
import type { CakeGift } from './messages.ts';

/** The gift of a message; nothing while the festival does not run. */
function giftOf({ oti, s, myAid }: ChatMsg): CakeGift | undefined {
  const festival = modelOf(ControllerConst.MoonCakeAct);
  return festival?.isRunning ? festival.actData?.getMoonCakeDataByUid(oti, s === myAid) : undefined;
}

function isWrapped(message: ChatMsg): boolean {
  const gift = giftOf(message);
  return !!gift && !gift.get;
}

function open(message: ChatMsg): void {
  const gift = giftOf(message);
  if (!gift) {
    say(20141);
    return;
  }
  const isOwn = message.s === message.myAid;
  if (!isOwn && !gift.get)
    App.ControllerManager.applyFunc(ControllerConst.MoonCakeAct, MoonCakeActConst.CAKE_RECEIVE_REQ, message.oti ?? 0);
  const box = {
    type: isOwn ? GiftBox.sent : GiftBox.received,
    itemId: gift.cakeId,
    state_CD: Number(gift.get),
    itemNum: gift.num,
    friendId: gift.give,
    uuid: gift.uuid,
  };
  App.ViewManager.open(ViewConst.MoonCakeActBoxView, box);
}

addGiftMessage(ChatMsgType.MoonCake, {
  isWrapped,
  picture: (wrapped) => (wrapped ? 'v1_img_yuebinghe1_png' : 'v1_img_yuebinghe2_png'),
  open,
});

addUse(PackEff.MoonCake, (id, count) =>
  App.ControllerManager.applyFunc(ControllerConst.MoonCakeAct, MoonCakeActConst.CAKE_OPEN_REQ, id, count),
);
