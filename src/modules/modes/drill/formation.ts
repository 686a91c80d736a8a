import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { stage } from '#modules/fight/embattle/kinds/stage.ts';
import { PrewarDrillConst } from './PrewarDrillConst.ts';

addVersusKinds({
  [EmbattleType.PrewarDrill]: stage((bi, hids) =>
    App.ControllerManager.applyFunc(ControllerConst.WarDrill, PrewarDrillConst.DRILL_CHALLENGE_REQ, { bi, hids }),
  ),
});
