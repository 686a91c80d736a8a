import { getItemCount } from '#common/items/held.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { WorldModel } from '../../main/WorldModel.ts';
import { askWorld } from '../../world/askWorld.ts';
import { isMe } from '../../world/neighbours.ts';
import { dotKeyOf } from '../../world/rules/WorldGrid.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { isOpenLand, Placement } from './Placement.ts';

/** Lets the player choose where his city moves. A move that succeeds closes it by the jump to the new place. */
export class WorldMigrationView extends Placement {
  private request: ServerRequest | undefined;

  initData(): void {
    const city = AvatarConfig.getProsperityByLv(modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.plv ?? 1);
    if (city) this.begin(city.cityicon, city, 2);
    this.submitBtn.label = App.tr(3115);
  }

  /** The city makes room for itself. */
  protected isFree(world: WorldModel, x: number, y: number): boolean {
    const dot = world.getViewDotMsgByDotKey(dotKeyOf(x, y));
    return isOpenLand(world, x, y) && (!dot || (dot.t === ViewDotType.playerCity && isMe(dot.qq)));
  }

  protected submit(): void {
    // The item may leave the bag before the reply comes: a second tap would then ask to buy one.
    if (this.request?.waiting) return;
    const ifBuy = getItemCount(ItemIds.HIGH_MIGRATION) > 0 ? 0 : 1;
    this.request = askWorld(WorldConst.CITY_MIGRATE_REQ, 1, ifBuy, this.target.x, this.target.y);
  }
}
