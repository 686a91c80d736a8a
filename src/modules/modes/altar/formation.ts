import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { stage } from '#modules/fight/embattle/kinds/stage.ts';
import { AltarConst } from './AltarConst.ts';

addVersusKinds({
  [EmbattleType.Altar]: stage((oid, hids) =>
    App.ControllerManager.applyFunc(ControllerConst.Altar, AltarConst.ALTAR_FIGHT_REQ, { oid, hids }),
  ),
});
