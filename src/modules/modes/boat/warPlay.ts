import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { addPlay, noEvent } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';

function enterRace(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.boatRace)) return;
  const wait = modelOf(ControllerConst.Boat)?.ncd ?? 0;
  if (wait > 0) say(20847, wait);
  else App.ViewManager.open(ViewConst.BoatraceMainView);
}

addPlay(WarPlayConst.Boat, {
  enter: enterRace,
  exists: () => modelOf(ControllerConst.Boat)?.st !== noEvent,
});
