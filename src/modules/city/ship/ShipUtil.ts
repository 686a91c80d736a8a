import { SystemId } from '#framework/ids/SystemId.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';

export const ShipUtil = {
  /** Ships call at the player's wharf. */
  isShipOpen: (): boolean => AvatarUtil.getIsSysOpen(SystemId.ship, false),
};
