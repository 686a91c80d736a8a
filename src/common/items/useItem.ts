import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemBatchUse } from '#framework/ids/ItemBatchUse.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { later } from '#framework/later.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { askFirst } from '../alerts/askFirst.ts';
import { ShowUtils } from '../jumps/ShowUtils.ts';
import { say } from '../tips/say.ts';
import { askIfUseless } from './askIfUseless.ts';
import { ItemConfig } from './ItemConfig.ts';
import type { ItemRow } from './ItemRow.ts';

/** What the building model says of the second builder if the player has him anyway, by his VIP level. */
const byVip = 2;

type Use = (id: number, count: number) => unknown;

const useUp: Use = (id, count) =>
  App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_BACKPACK_USE_REQ, `${id}:${count};`, 1);

const ownUses = new Map<number, Use>();
const proposals = new Map<number, number>();

/** A module that uses up things itself brings how: for one item by its id, for all of an effect by that of `PackEff`. */
export function addUse(idOrEffect: number, use: Use, proposed?: number): void {
  ownUses.set(idOrEffect, use);
  if (proposed) proposals.set(idOrEffect, proposed);
}

/** How many the player is proposed to use at once, if not all. */
export const proposalFor = (id: number): number | undefined => proposals.get(id);

const hurries = new Map<number, () => boolean>();

/** A module opens what shortens its work, for the speed-ups of that work alone (`PackEff`). False while none runs. */
export const addHurry = (effect: number, hurry: () => boolean): void => void hurries.set(effect, hurry);

/** What shortens any work leads to one that runs, to a builder's before all others: `PackEff` has them in this order. */
const hurryAny = (): boolean => [...hurries].sort(([a], [b]) => a - b).some(([, hurry]) => hurry());

/** Uses `count` of an item that the player holds, without a question, unless they would bring nothing. */
export function useHeld(id: number, count = 1): void {
  const use = ownUses.get(id) ?? ownUses.get(ItemConfig.getItemEffecttype(id) ?? 0) ?? useUp;
  askIfUseless(id, () => use(id, count));
}

/** Where the player has the second builder already, the item can be traded in. */
function hireBuilder({ param }: ItemRow): void {
  if (modelOf(ControllerConst.Build)?.getSecondQueueOpenType() !== byVip) {
    later.HomeUtils?.openBuySecondQueue();
    return;
  }
  askFirst(App.tr(1605, String(param).split(':')[1]), () =>
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_BUYQUEUE_REQ, 2),
  );
}

/** Asks first if a peace shield holds already. */
export function shielded(action: () => unknown): void {
  WorldUtils.protectStateChange(action, 1);
}

/** Items that are used one at a time, by what they do. All others are just used. */
const oneByOne: Readonly<Record<number, (row: ItemRow) => unknown>> = {
  [PackEff.HORN]: ({ id }) => App.ViewManager.open(ViewConst.SendHorn, id),
  [PackEff.BUILDQUEUE]: hireBuilder,
  [PackEff.REDPACKET]: (row) => App.ViewManager.open(ViewConst.SendRedPacket, row),
  [PackEff.WARFREE]: ({ id }) => shielded(() => useHeld(id)),
  [PackEff.COMPASS]: () =>
    App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_LOCATION_REBEL_HEAD_REQ),
  [PackEff.Recharge]: ({ id }) =>
    App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_RECHARGECARD_USE_REQ, id),
};

/** What the button “Use” does, wherever an item of the player's bag is shown. */
export function useItem(id: number): void {
  const row = ItemConfig.getItemData(id);
  if (!row) return;
  if (id === ItemIds.LOW_MIGRATION) {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.CITY_MIGRATE_REQ, 0, 0);
  } else if (row.batchuse === ItemBatchUse.enable) {
    if (row.effecttype === PackEff.TREASUREBOX) App.ViewManager.open(ViewConst.UseTreasureBoxView, id);
    else App.ViewManager.open(ViewConst.ItemUseView, id);
  } else if (row.batchuse === ItemBatchUse.skip) {
    const hurry = row.effecttype === PackEff.SpeedUp ? hurryAny : hurries.get(row.effecttype ?? 0);
    if (hurry?.()) return;
    // Home would only close the bag.
    if (row.uiid === ViewMapingIndex.HomeBase) say(10616);
    else ShowUtils.jumpToDlg(row.uiid ?? 0);
  } else if (row.batchuse === ItemBatchUse.unEnable) {
    const use = oneByOne[row.effecttype ?? 0];
    if (use) use(row);
    else useHeld(id);
  }
}
