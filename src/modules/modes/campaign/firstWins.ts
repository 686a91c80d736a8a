import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';

/** Lines up the popups for what the first victory at a post opens. True if one of them offers a hero. */
export function announceFirstWin(post: number): boolean {
  const feature = AvatarConfig.getUnlockdata(SysOpenKind.POST, post);
  if (feature) SequeneceUtils.showAvatarUnLockView(feature);

  const opens = (system: number) => AvatarConfig.getIsUnlock(system, post);
  const giftDay = opens(SystemId.heroGift) && modelOf(ControllerConst.LoginAct)?.getCanGetHeroDay();
  if (giftDay) SequeneceUtils.showLoginGiveHeroView(giftDay);

  const hasOffer =
    !ActivityUtil.getIsNoShowAct(ActivityIds.FIRST_CHARGE) &&
    opens(SystemId.firstTopUpOffer) &&
    modelOf(ControllerConst.FirstCharge)?.getCanOpenLvBuView();
  if (hasOffer) SequeneceUtils.showLvBuView();
  return Boolean(giftDay || hasOffer);
}
