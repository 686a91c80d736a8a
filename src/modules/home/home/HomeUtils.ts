import { askFirst } from '#common/alerts/askFirst.ts';
import { costType } from '#common/alerts/costType.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { later } from '#framework/later.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';

const sleeping = 'sg_sj_zsz3zlg_01';
const hoursInDay = 24;

const hire = (kind: 1 | 2) => () =>
  void App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_BUYQUEUE_REQ, kind);

/** What other screens do like the home screen. */
export const HomeUtils = {
  /** Offers the second builder, for the item if the player has it, else for coins. */
  openHireSecondQueue(): void {
    if (ItemUtils.isItemEnough(ItemIds.RENTDELAYITEM, 1)) {
      HomeUtils.openBuySecondQueue();
      return;
    }
    const price = Number(BuildConfig.getInitValue('buyQueue'));
    const days = Number(BuildConfig.getInitValue('queueTime')) / hoursInDay;
    App.ViewManager.open(ViewConst.CommonAlert, {
      content: App.tr(1345, price, days, AvatarConfig.getVipLvOpenSecondQueue()),
      cost: price,
      costTp: costType.COIN,
      btnStr: App.tr(1372),
      handler: hire(1),
    });
  },

  /** For the item. */
  openBuySecondQueue(): void {
    const { name, param } = ItemConfig.getItemData(ItemIds.RENTDELAYITEM) ?? {};
    const [days = ''] = String(param ?? '').split(':');
    askFirst(App.tr(1604, name, days, AvatarConfig.getVipLvOpenSecondQueue()), hire(2));
  },

  checkFirstGift,

  /** Over one who has nothing to do. */
  showSleepEffect(target: Group, x: number, y: number): void {
    App.SkeletonUtils?.addUIEffect(target, sleeping, x, y, 0, { scaleX: 0.5, scaleY: 0.5 });
  },
  removeSleepEffect(target: Group): void {
    App.SkeletonUtils?.removeEffect(target, sleeping);
  },
};

later.HomeUtils = HomeUtils;
