import { FunctionID } from '#boot/platform/FunctionID.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { later } from '#framework/later.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewJump } from '#framework/ViewMapUtils.ts';
import { TipsConfig } from '../tips/TipsConfig.ts';

/** True also if it can't be asked. */
export const isSystemOpen = (system: number | undefined, tells: boolean): boolean =>
  !system || (later.AvatarUtil?.getIsSysOpen(system, tells) ?? true);

/** Absent if the building stands. */
function notBuilt(id: number): string | undefined {
  const building = modelOf(ControllerConst.Build)?.getBuildDataById(id);
  return building && !building.isCreated ? App.tr(1912, building.name) : undefined;
}

/** The building in which a screen lies. */
const buildingOf: Readonly<Record<number, number>> = {
  [ViewConst.FeatherMain]: BuildId.FEATHER,
  [ViewConst.DevicesMainView]: BuildId.DEVICES,
  [ViewConst.TnolyMainView]: BuildId.TECHNOLOGY,
  [ViewConst.ProductionMainView]: BuildId.SMELTERY,
  [ViewConst.HospitalView]: BuildId.HOSPITAL,
  [ViewConst.PrisonMain]: BuildId.PRISON,
};

/**
 * What keeps the player out of a screen: absent if nothing does, empty if he is not to be told or has been told. Of a system
 * that is closed he is told here, unless `tells` is false.
 */
export function whyClosed(screen: number, jump: ViewJump | 0, tells = true): string | undefined {
  const system = TipsConfig.getInterface(screen)?.systemid;
  if (!isSystemOpen(system, tells)) return '';
  if (system === SystemId.alliance && screen !== ViewMapingIndex.LeagueList) {
    if (!modelOf(ControllerConst.League)?.getLeague()) return App.tr(5298);
  }
  if (screen === ViewMapingIndex.ShopTimeLimit) {
    const isHidden =
      !platform.enableFunc(FunctionID.HOME_UP_RIGHT_ICON) && platform.getName() !== PlatformAdapter.douyin;
    if (isHidden) return '';
    if (!modelOf(ControllerConst.Shop)?.isTimeShopOpen()) return TipsConfig.getHintContent(1) ?? '';
  }
  if (!jump) return undefined;
  const { main = 0, sub } = jump;
  if (main === ViewConst.SysCityWarActivity) return isSystemOpen(SystemId.cityWar, tells) ? undefined : '';
  if (main === ViewConst.BoatraceMainView) return noRace();
  const building = main === ViewConst.CampNew ? sub : buildingOf[main];
  return building === undefined ? undefined : notBuilt(building);
}

function noRace(): string | undefined {
  const race = modelOf(ControllerConst.Boat);
  if (race?.st === -1) return App.tr(1411);
  return race?.ncd ? App.tr(20847, race.ncd) : undefined;
}
