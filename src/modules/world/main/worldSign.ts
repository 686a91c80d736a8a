import { addWorldSigns, refreshWorldSigns } from '#common/bars/worldSigns.ts';
import { App } from '#framework/App.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { worldModel } from '../world/neighbours.ts';
import { SysCityWarState } from '../world/WorldEnums.ts';

/** The war for the system cities: announced, then with the time until it ends. */
addWorldSigns(() => {
  const world = worldModel();
  const isAnnounced = world.getCityWarState() === SysCityWarState.preview;
  const left = world.getIsCityWarActOpen() ? world.getCityWarCd() / 1000 : 0;
  if (!AvatarUtil.getIsSysOpen(SystemId.cityWar, false) || (!isAnnounced && left === 0)) return [];
  return [
    {
      name: 'cwoGroup',
      icon: 'icon/siege',
      medal: 'red',
      text: App.tr(3417),
      time: isAnnounced ? App.tr(3482) : left,
      over: refreshWorldSigns,
      dot: world.getCwoEnterRed(),
      open: () => App.ViewManager.open(ViewConst.SysCityWarActivity),
    },
  ];
}, 'first');
