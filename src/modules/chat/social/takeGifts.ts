import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { takeStamina } from '#modules/avatar/profile/refills/takeStamina.ts';
import { SocialConfig } from './SocialConfig.ts';
import { SocialConst } from './SocialConst.ts';

/** Takes the gift of one lord, or `count` gifts of `everybody`. Asks first if stamina would be lost. */
export const takeGifts = (giver: number, count = 1): void =>
  takeStamina(SocialConfig.getSendPowerOnce().c * count, () =>
    App.ControllerManager.applyFunc(ControllerConst.Social, SocialConst.SOCIAL_GIFT_OBTAIN_REQ, giver),
  );
