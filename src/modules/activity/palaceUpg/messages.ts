import type { AvatarUpgActBody } from '../avatarUpgAct/messages.ts';

/** Like the rewards for levels of the lord; `lv` is the level of his palace. */
export type PalaceUpgBody = AvatarUpgActBody;

declare module '#framework/net/Messages.ts' {
  interface Messages {
    PALACEUP_GETREWARD_REQ: { target: number };
    PALACEUP_GETREWARD_RES: PalaceUpgBody;
  }
}
