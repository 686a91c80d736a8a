import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GiftBox, MoonCakeActConst } from '#modules/activity/moonCake/MoonCakeActConst.ts';
import type { CakeGift } from '#modules/activity/moonCake/messages.ts';
import type { ChatMsg } from '../messages.ts';

/** The gift of a message; nothing while the festival does not run. */
function giftOf({ oti, s, myAid }: ChatMsg): CakeGift | undefined {
  const festival = modelOf(ControllerConst.MoonCakeAct);
  return festival?.isRunning ? festival.actData?.getMoonCakeDataByUid(oti, s === myAid) : undefined;
}

export function isCakeWrapped(message: ChatMsg): boolean {
  const gift = giftOf(message);
  return !!gift && !gift.get;
}

export function openCakeGift(message: ChatMsg): void {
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
