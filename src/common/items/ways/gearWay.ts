import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { ShowUtils } from '../../jumps/ShowUtils.ts';
import { isSystemOpen } from '../../jumps/whyClosed.ts';

const isWorldOpen = () => isSystemOpen(SystemId.world, false);

/** Tells a lord without gear where he finds some: until the world is open to him, in the campaign. */
export const gearHint = (): string => App.tr(isWorldOpen() ? 10537 : 10556);

export function goForGear(): void {
  if (!isWorldOpen()) {
    ShowUtils.jumpToDlg(ViewMapingIndex.BattleNorMal);
    return;
  }
  const { x = 0, y = 0 } = modelOf(ControllerConst.World)?.getMyCityDotPos() ?? {};
  const city = { x, y, type: ViewDotType.playerCity };
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, city);
}
