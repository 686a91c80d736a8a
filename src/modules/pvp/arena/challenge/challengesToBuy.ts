import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';

const vipLevel = () => modelOf(ControllerConst.Avatar)?.avatarInfo?.v ?? 0;

/** How many challenges the player's VIP level sells him in a day, and how many of them are left. */
export function challengesToBuy() {
  const vip = vipLevel();
  const most = AvatarConfig.getVipArenaFightTime(vip);
  return { vip, most, left: most - (modelOf(ControllerConst.Arena)?.vc ?? 0) };
}

export const hasTopVip = (): boolean => vipLevel() >= AvatarConfig.getMaxVip();

/** Text id of the reason why there are none to buy. */
export const nothingToBuy = (): number => (hasTopVip() ? 10426 : 10425);
