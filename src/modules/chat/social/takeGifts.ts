import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { SocialConfig } from './SocialConfig.ts';
import { SocialConst } from './SocialConst.ts';

/** Takes the gift of one lord, or `count` gifts of `everybody`. Asks first if stamina would be lost. */
export function takeGifts(giver: number, count = 1): void {
  const { id, c } = SocialConfig.getSendPowerOnce();
  const most = Number(AvatarConfig.getInitValue('powerLimit'));
  const handler = () =>
    App.ControllerManager.applyFunc(ControllerConst.Social, SocialConst.SOCIAL_GIFT_OBTAIN_REQ, giver);
  if ((modelOf(ControllerConst.Avatar)?.avatarInfo?.e ?? 0) + c * count <= most) handler();
  else
    App.ViewManager.open(ViewConst.CommonAlert, {
      content: App.tr(10630, ItemConfig.getItemData(id)?.name, most),
      handler,
    });
}
