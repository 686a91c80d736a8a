import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EmbattleConst, type EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';

export function openFormation(battleType: EmbattleType, viewDotMsg: ViewDotMsg): void {
  App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, { battleType, viewDotMsg });
}
