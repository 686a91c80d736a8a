import { askPrice } from '#common/alerts/askPrice.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EquipConfig } from '#modules/equip/equip/EquipConfig.ts';
import { EquipConst } from '#modules/equip/equip/EquipConst.ts';

const tell = (text: number) => say(text);

/** How many places of the bag are taken by gear that no hero wears and by what gear grows by, and how many there are. */
export function roomOf(): { readonly used: number; readonly capacity: number } {
  const gear = modelOf(ControllerConst.Equip);
  return { used: gear?.getUsedRoom() ?? 0, capacity: gear?.getBagCapacity() ?? 0 };
}

/** What the next places cost; nothing when the bag is as large as it gets. */
export const nextRoom = () => EquipConfig.getExpandCost(modelOf(ControllerConst.Equip)?.bct ?? 0);

export function buyRoom(): void {
  const next = nextRoom();
  if (!next) {
    tell(10530);
    return;
  }
  const { cost, cap } = next;
  askPrice({ k: ItemIds.COIN, v: cost.c }, App.tr(10531, formatCount(cost.c), formatCount(cap)), () => {
    // What was bought before may only have come now, and the next places cost more.
    if (nextRoom()?.cap !== cap) buyRoom();
    else App.ControllerManager.applyFunc(ControllerConst.Equip, EquipConst.EQUIP_DILATATION_CAPACITY_REQ);
  });
}

const categories = [ProResolveCategroy.equip, ProResolveCategroy.artifact] as const;

/** Leads to where gear or relics are taken apart. False: the player has no workshop yet. */
export function takeApart(page: 0 | 1): boolean {
  const isBuilt = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.SMELTERY)?.isCreated;
  if (isBuilt) App.ViewManager.open(ViewConst.ProductionMainView, ViewConst.ProductResloveMainView, categories[page]);
  else tell(10629);
  return Boolean(isBuilt);
}
