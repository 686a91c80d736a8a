/*
 * Offers the player a second builder and sends the request once he agrees. The item comes first:
 * if he has one, the question is about using it, else an alert names the price in coins. Both ways
 * end in the same request, told apart by its kind.
 */
import { askFirst } from '#common/alerts/askFirst.ts';
import { costType } from '#common/alerts/costType.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { getVipLvOpenSecondQueue } from '#modules/avatar/profile/config/vip.ts';
import { BuildConfig } from './BuildConfig.ts';
import { BuildConst } from './BuildConst.ts';

const hoursInDay = 24;

/**
 * Returns a handler, so nothing is sent until the player confirms. Kind 1 pays with coins, 2 with
 * the item.
 */
const hire = (kind: 1 | 2) => () =>
  void App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_BUYQUEUE_REQ, kind);

/** Offers the second builder, for the item if the player has it, else for coins. */
export function openHireSecondQueue(): void {
  if (ItemUtils.isItemEnough(ItemIds.RENTDELAYITEM, 1)) {
    openBuySecondQueue();
    return;
  }
  const price = Number(BuildConfig.getInitValue('buyQueue'));
  // The table counts in hours, the text in days: 48 becomes 2.
  const days = Number(BuildConfig.getInitValue('queueTime')) / hoursInDay;
  App.ViewManager.open(ViewConst.CommonAlert, {
    content: App.tr(1345, price, days, getVipLvOpenSecondQueue()),
    cost: price,
    costTp: costType.COIN,
    btnStr: App.tr(1372),
    handler: hire(1),
  });
}

/** Offers the second builder for the item. */
export function openBuySecondQueue(): void {
  const { name, param } = ItemConfig.getItemData(ItemIds.RENTDELAYITEM) ?? {};
  // The days are the part before the first colon, so "7:1" gives "7". Without a parameter the text
  // gets an empty string.
  const [days = ''] = String(param ?? '').split(':');
  askFirst(App.tr(1604, name, days, getVipLvOpenSecondQueue()), hire(2));
}
