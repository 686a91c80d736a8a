import { askFirst } from '#common/alerts/askFirst.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '../AvatarConfig.ts';

/** Does something that brings stamina. Asks first if the lord can't hold all of it. */
export function takeStamina(amount: number, handler: () => unknown): void {
  const most = Number(AvatarConfig.getInitValue('powerLimit'));
  if (!((modelOf(ControllerConst.Avatar)?.avatarInfo?.e ?? 0) + amount > most)) handler();
  else askFirst(App.tr(10630, ItemConfig.getItemName(ItemIds.ENERGY), most), handler);
}
