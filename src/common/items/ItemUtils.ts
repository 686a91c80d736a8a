import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import { type CostRequest, costType } from '../alerts/costType.ts';
import { type Pair, splitMuilt } from '../cells/pairs.ts';
import { product } from '../text/decimals.ts';
import { askIfUseless } from './askIfUseless.ts';
import { allShowItems, showRealyItemGet } from './floatItems.ts';
import { getItemCount } from './held.ts';
import { ItemConfig } from './ItemConfig.ts';
import { ItemVo } from './ItemVo.ts';
import * as qualityLooks from './qualityLooks.ts';

type Pairs = readonly Readonly<Pair>[];

/** The fields of the player's record that hold what can be robbed of each resource. */
const unprotected: Readonly<Record<number, 'sil' | 'w' | 'st' | 'i' | 'f'>> = {
  [ResourceConst.SILVER]: 'sil',
  [ResourceConst.WOOD]: 'w',
  [ResourceConst.STONE]: 'st',
  [ResourceConst.IRON]: 'i',
  [ResourceConst.FOOD]: 'f',
};

/** What the player holds, gets and buys. */
export const ItemUtils = {
  ...qualityLooks,
  allShowItems,
  showRealyItemGet,
  getItemCount,

  isItemEnough: (id: number | string, amount: number): boolean => getItemCount(id) >= amount,

  /** What can be robbed of a resource. Some things can't be paid with the protected part. */
  getUnprotectedRes: (id: number): number => {
    const field = unprotected[id];
    return (field && modelOf(ControllerConst.Avatar)?.avatarInfo?.[field]) ?? 0;
  },
  isUnprotectedResEnough: (id: number, amount: number): boolean => ItemUtils.getUnprotectedRes(id) >= amount,

  isHadHeroExpItem: (): boolean =>
    [ItemIds.JUNIOREXP, ItemIds.MIDDLEEXP, ItemIds.SENIOREXP].some((id) => getItemCount(id) > 0),

  /** What a cell such as "30001:5;30002:1" asks for. */
  getConsume: (cell: string): { id: number; num: number }[] =>
    splitMuilt(cell, ';', ':').map(([id = '', num = '']) => ({
      id: Number.parseInt(id, 10),
      num: Number.parseInt(num, 10),
    })),

  getItemVoListByPair: (pairs: Pairs): ItemVo[] => pairs.map(({ k, v }) => new ItemVo(k, v)),

  /** While it is true, rewards are not shown. */
  someViewOpening: (): boolean => false,

  /** Shows what the player got: heroes one by one in their own view, all else in lines that rise. */
  showItems(pairs: Pairs | undefined, sound = true, heroesApart = true): void {
    if (!pairs || ItemUtils.someViewOpening()) return;
    const gained = pairs.filter(({ v }) => v > 0);
    const isHero = ({ k }: Readonly<Pair>) => heroesApart && ItemConfig.getIsHeroId(k);
    ItemUtils.showRealyHeroGet(gained.filter(isHero));
    showRealyItemGet(
      gained.filter((pair) => !isHero(pair)),
      0,
      sound,
    );
  },

  showRealyHeroGet([first, ...others]: Pairs): void {
    if (!first) return;
    App.ViewManager.open(ViewConst.RecruitShowHeroView, first.k, GetHeroType.Recruit, () =>
      ItemUtils.showRealyHeroGet(others),
    );
  },

  /** Asks, and buys. */
  buyItem(id: number, count: number): void {
    const request = purchase(id, count, 10339);
    App.ViewManager.open(ViewConst.CommonAlert, {
      ...request,
      handler: () =>
        App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_BACKPACK_BUY_REQ, `${id}:${count}`),
    });
  },

  /** Asks, unless the player has no wish to be asked, then buys and uses at once. */
  buyAndUseItem(id: number, count: number, content?: string, bought?: () => unknown): void {
    const request: CostRequest = {
      ...purchase(id, count, 10373),
      ...(content && { content }),
      isShowCheckBox: true,
      handler: () => {
        App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_BACKPACK_USE_REQ, `${id}:${count}`, 2);
        bought?.();
      },
    };
    askIfUseless(id, () => controllerOf(ControllerConst.Avatar)?.openCommonCostView(request));
  },
};

function purchase(id: number, count: number, text: number) {
  const cost = product(ItemConfig.getItemData(id)?.price ?? 0, count);
  return { content: App.tr(text, cost, count, ItemConfig.getItemName(id)), cost, costTp: costType.COIN };
}
