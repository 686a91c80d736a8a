import { getItemCount } from '#common/items/held.ts';
import { say } from '#common/tips/say.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import { confirmPurchase } from '../../world/armyOrders.ts';
import { askWorld } from '../../world/askWorld.ts';
import { worldModel } from '../../world/neighbours.ts';
import { shareMenu } from '../../world/popups/ShareMenu.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { actionRing } from '../parts/ActionRing.ts';
import { belowMiddle, menuGround } from '../parts/nodes.ts';
import { cardBelow, cardReach, ringCard } from '../parts/RingCard.ts';

const { migration, migrationRandom, dongZhuoCall } = WorldActionType;

const WorldMigrationMenuSkin = skin(
  { width: '100%', height: '100%' },
  menuGround(),
  actionRing('btnGroup', {}),
  belowMiddle(cardBelow, ringCard('card', {})),
  shareMenu('shareMenu', { reach: cardReach }),
);

const buyOne = (item: number) =>
  App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_BACKPACK_BUY_REQ, `${item}:1`);

/** The server would refuse the move, and the order for it would be bought for nothing. */
function buyToMove(item: number, bought: () => unknown): void {
  if (worldModel().getTaskMsgList().length > 0) say(3868);
  else confirmPurchase(item, bought);
}

const showPlacement = () => WorldUtils.getWorldView()?.showMigrationView();

/** The menu of a free tile: moves the city, summons the warlord of an event, bookmarks and shares. */
export class WorldMigrationMenu extends withSkin(Component, WorldMigrationMenuSkin) {
  private tile: Point = { x: 0, y: 0 };
  private closeCallback: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.card.connect(this.shareMenu);
    this.bgGroup.on('touchEnd', this.hide, this);
    pressedBy('Escape', this.bgGroup);
    this.btnGroup.onAction = (action) => {
      if (action === migration) this.migrate();
      else if (action === migrationRandom) this.migrateAnywhere();
      else this.summon();
    };
  }

  initData(row: number, col: number, closeCallback?: () => unknown): void {
    this.make();
    this.tile = { x: row, y: col };
    this.closeCallback = closeCallback;
    this.visible = true;
    this.shareMenu.hide();
    this.updateView();
  }

  updateView(): void {
    const isHuntOn = !!modelOf(ControllerConst.DongZhuo)?.isRunning;
    this.card.show({ name: App.tr(3167), tile: this.tile });
    this.card.setBar();
    this.btnGroup.show([migration, migrationRandom, ...(isHuntOn ? [dongZhuoCall] : [])]);
  }

  hide(): void {
    const { closeCallback } = this;
    this.close();
    closeCallback?.();
  }

  close(): void {
    this.btnGroup.show([]);
    this.visible = false;
    this.closeCallback = undefined;
  }

  private migrate(): void {
    const item = ItemIds.HIGH_MIGRATION;
    if (getItemCount(item) > 0) {
      this.hide();
      showPlacement();
      return;
    }
    buyToMove(item, async () => {
      this.hide();
      // Only with the item in the bag: a move that is confirmed before it arrives would buy a second one.
      await buyOne(item)?.done();
      if (getItemCount(item) > 0) showPlacement();
    });
  }

  private migrateAnywhere(): void {
    const item = ItemIds.LOW_MIGRATION;
    const move = () => {
      askWorld(WorldConst.CITY_MIGRATE_REQ, 0, 0);
      this.hide();
    };
    if (getItemCount(item) > 0) move();
    else
      buyToMove(item, () => {
        buyOne(item);
        move();
      });
  }

  private summon(): void {
    App.ViewManager.open(ViewConst.DongZhuoCall, this.tile.x, this.tile.y);
    this.hide();
  }
}
