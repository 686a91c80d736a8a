import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { addPlay } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';

function enterAltars(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.altars)) return;
  assign(modelOf(ControllerConst.Altar) ?? {}, { isJoin: true });
  App.ViewManager.open(ViewConst.AltarView);
}

addPlay(WarPlayConst.Altar, { enter: enterAltars, dot: () => modelOf(ControllerConst.Altar)?.getRedNum() });
