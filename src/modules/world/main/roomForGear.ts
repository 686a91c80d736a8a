import { toNumbers } from '#common/cells/pairs.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst } from '#modules/fight/embattle/EmbattleConst.ts';
import { takeApart } from '#modules/items/bag/gear/room.ts';
import { WorldConfig } from '../world/WorldConfig.ts';

/** False if such a march brings gear home and the bag is full: then the player is shown how to make room. */
export function checkRoomForGear(kind: WorldTaskType): boolean {
  const bringsGear = toNumbers(WorldConfig.getInitValue('forbidAttack')).includes(kind);
  if (!bringsGear || !modelOf(ControllerConst.Equip)?.getIsEquipBagFull()) return true;
  App.ViewManager.open(ViewConst.CommonAlert, {
    content: App.tr(10628),
    btnStr: App.tr(10623),
    handler: toWorkshop,
    btnLeft: App.tr(1430),
    qianghua: () => ShowUtils.jumpToDlg(ViewMapingIndex.BagEquip),
  });
  return false;
}

function toWorkshop(): void {
  if (modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.SMELTERY)?.isCreated)
    App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.closeEmbattleView);
  takeApart(modelOf(ControllerConst.Equip)?.getHasSplitEquipBag() ? 0 : 1);
}
