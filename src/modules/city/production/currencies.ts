import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { purse } from '#engine/controls/nodes.ts';
import type { Purse } from '#engine/controls/Purse.ts';
import { purses } from '#engine/layout/furniture/blocks.ts';
import type { Place } from '#engine/layout/node.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ProShopCategroy } from './ProductionConst.ts';

const { COPPERCASH, MAGATAMA, GOLDBULLION, ARTIFACT, ARMOR, FEATHER, SOUL, GODSUIT, DEVICES } = ResourceConst;

/** What each kind of things becomes when it is taken apart, and what buys such things. */
export const currenciesOfThings: Readonly<Record<ProResolveCategroy, readonly number[]>> = {
  [ProResolveCategroy.item]: [COPPERCASH],
  [ProResolveCategroy.equip]: [GOLDBULLION],
  [ProResolveCategroy.book]: [MAGATAMA],
  [ProResolveCategroy.artifact]: [ARTIFACT],
  [ProResolveCategroy.armor]: [ARMOR],
  [ProResolveCategroy.feather]: [FEATHER, SOUL],
  [ProResolveCategroy.godsuit]: [GODSUIT],
  [ProResolveCategroy.devices]: [DEVICES],
};
const currenciesOfShop: Readonly<Record<ProShopCategroy, readonly number[]>> = {
  [ProShopCategroy.itemShop]: [COPPERCASH, DEVICES],
  [ProShopCategroy.bookShop]: [MAGATAMA],
  [ProShopCategroy.equipShop]: [GOLDBULLION],
  [ProShopCategroy.artifactShop]: [ARTIFACT],
  [ProShopCategroy.armorShop]: [ARMOR],
  [ProShopCategroy.featherShop]: [FEATHER, SOUL],
  [ProShopCategroy.godsuit]: [GODSUIT],
  [ProShopCategroy.devices]: [DEVICES],
};

/** What buys the wares of a page. Those for device parts are on offer only beside a Device Yard. */
export function currenciesOf(category: ProShopCategroy): readonly number[] {
  const hasYard = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.DEVICES)?.isCreated;
  return currenciesOfShop[category].filter((id) => id !== DEVICES || hasYard);
}

export const twoPurses = (place: Place) => purses(place, purse('firstPurse', {}), purse('secondPurse', {}));

export function showPurses(shown: readonly Purse[], currencies: readonly number[]): void {
  for (const [at, each] of shown.entries()) {
    const id = currencies[at];
    each.visible = id !== undefined;
    if (id) assign(each, { icon: ItemConfig.getItemIcon(id), amount: formatStock(getItemCount(id)) });
  }
}
