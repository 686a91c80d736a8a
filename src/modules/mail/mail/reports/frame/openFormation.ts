import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EmbattleConst, type EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { getDotOwnerType } from '#modules/world/world/rules/owners.ts';
import { OwnerType } from '#modules/world/world/WorldEnums.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

/** Asks first if the army would end the player's peace shield. */
export function openFormation(battleType: EmbattleType, viewDotMsg: ViewDotMsg): void {
  const record = { battleType, viewDotMsg };
  const open = () => App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
  if (getDotOwnerType(viewDotMsg) === OwnerType.OtherAlliance) WorldUtils.protectStateChange(open);
  else open();
}
