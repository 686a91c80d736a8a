import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes } from '../campaign/results/modes.ts';

addResultModes({
  [EmbattleType.Altar]: {
    leadBack() {
      const altars = modelOf(ControllerConst.Altar);
      App.ViewManager.show(ViewConst.AltarView, altars?.viewType, altars?.altarType);
    },
  },
});
