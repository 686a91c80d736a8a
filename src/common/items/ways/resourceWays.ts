import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { later } from '#framework/later.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { showBuilding } from '../../jumps/inCity.ts';
import { ShowUtils } from '../../jumps/ShowUtils.ts';
import { formatStock } from '../../text/numbers.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { TipsConfig } from '../../tips/TipsConfig.ts';
import { getItemCount } from '../held.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { useItem } from '../useItem.ts';

/** One way to get more of a resource. */
export interface Way {
  /** An item of the player, or the picture of a place. */
  readonly item?: number;
  readonly picture?: string;
  readonly name: string;
  readonly line: string;
  /** What the button says. */
  readonly label: string;
  readonly go: () => void;
}

interface Source {
  /** What items do that hold it. */
  readonly effect: number;
  readonly building: number;
  readonly buildingPicture: string;
  /** Text of its place out in the world. */
  readonly site: number;
  readonly sitePicture: string;
}

/** A kind of link (`ShowUtils.jump`). */
const toBuilding = 4;

const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;

const sourceOf = (
  effect: number,
  building: number,
  buildingPicture: string,
  site: number,
  sitePicture: string,
): Source => ({ effect, building, buildingPicture, site, sitePicture });

const sources: Readonly<Record<number, Source>> = {
  [WOOD]: sourceOf(PackEff.Wood, BuildId.WOOD, 'v1_img_zy_mu_png', 3126, 'v1_img_res3_png'),
  [STONE]: sourceOf(PackEff.Stone, BuildId.ROCK, 'v1_img_zy_shi_png', 3127, 'v1_img_res2_png'),
  [IRON]: sourceOf(PackEff.Iron, BuildId.IRON, 'v1_img_zy_tie_png', 3128, 'v1_img_res4_png'),
  [FOOD]: sourceOf(PackEff.Food, BuildId.FARM, 'v1_img_liangcao_png', 3129, 'v1_img_res5_png'),
  [SILVER]: sourceOf(PackEff.SILVER, BuildId.GEM, 'v1_img_baoshic_png', 3125, 'v1_img_res1_png'),
};

/** The upgrade screen shows the city from near: it goes the way it came, and leads to the building. */
function closeUpgrade(building?: BuildVo): boolean {
  if (!App.ViewManager.isOpen(ViewConst.BuildUpgrade)) return false;
  controllerOf(ControllerConst.Build)?.closeBuildUpgradeView(building);
  return true;
}

function goToBuilding(id: number): void {
  const city = modelOf(ControllerConst.Build);
  const isPlot = city?.isSuburbBuild(id);
  const building = isPlot ? city?.getSuburbById(id) : city?.getBuildDataById(id);
  if (!building?.isCreated) {
    // The jump also tells the player what the building lacks.
    ShowUtils.jump([toBuilding, id]);
    return;
  }
  if (!closeUpgrade(building)) showBuilding(building, { hasRing: false });
  App.ViewManager.closeScenceUi();
}

function goToWorld(): void {
  if (!later.AvatarUtil?.getIsSysOpen(SystemId.world)) return;
  const { x = 0, y = 0 } = modelOf(ControllerConst.World)?.getMyCityDotPos() ?? {};
  closeUpgrade();
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, {
    x,
    y,
    type: ViewDotType.playerCity,
  });
  App.ViewManager.closeScenceUi();
}

function goToShop(): void {
  closeUpgrade();
  App.ViewManager.closeScenceUi();
  App.ControllerManager.applyFunc(ControllerConst.Shop, ShopConst.openShopMainView);
}

function byItem(item: number): Way {
  const { name, desc: line = '' } = ItemConfig.getItemData(item) ?? { name: '' };
  return { item, name, line, label: App.tr(3304), go: () => useItem(item) };
}

/** The warehouse, where it is too small for what the player lacks: for an upgrade that costs more, or because it is full. */
function moreRoom(resource: number): Way[] {
  const room = modelOf(ControllerConst.Build)?.getResStora(resource) ?? 0;
  const conditions =
    App.ViewManager.getOpenView(ViewConst.BuildUpgrade)?.getCurBuildData()?.getUpgradeConditions() ?? [];
  const needed = conditions.flatMap((each) => ('num' in each && each.id === resource ? each.num : []));
  if (room === 0 || (getItemCount(resource) < room && needed.every((num) => num <= room))) return [];
  return [
    {
      picture: 'icon/warehouse',
      name: later.BuildConfig?.getBaseById(BuildId.WAREHOUSE)?.name ?? '',
      line: App.tr(3301, formatStock(room), ItemConfig.getItemName(resource)),
      label: App.tr(3303),
      go: () => goToBuilding(BuildId.WAREHOUSE),
    },
  ];
}

/** What the player has that holds it or yields more of it, then where he can get it. */
export function waysTo(resource: number): Way[] {
  const source = sources[resource];
  const name = ItemConfig.getItemName(resource);
  const boosts = AvatarConfig.getGainResourceIds().filter((id) => getItemCount(id) > 0);
  const packs = ItemConfig.getResItems(source?.effect ?? PackEff.Food);
  const label = App.tr(3303);
  const shop = { picture: 'icon/market', name: App.tr(3311, name), line: TipsConfig.getHelpContent(70), label };
  const ways = [...moreRoom(resource), ...[...boosts, ...packs].map(byItem), { ...shop, go: goToShop }];
  if (!source) return ways;
  const building = later.BuildConfig?.getBaseById(source.building)?.name ?? '';
  const line = (help: number, place: string) => StringUtils.formatStr(TipsConfig.getHelpContent(help), place, name);
  return [
    ...ways,
    {
      picture: source.buildingPicture,
      name: App.tr(3305, building),
      line: line(49, building),
      label,
      go: () => goToBuilding(source.building),
    },
    { picture: source.sitePicture, name: App.tr(3306), line: line(50, App.tr(source.site)), label, go: goToWorld },
  ];
}
