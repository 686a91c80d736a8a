import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '../campaign/results/modes.ts';

addResultModes({
  [EmbattleType.Altar]: {
    leadBack() {
      const altars = modelOf(ControllerConst.Altar);
      leadBackTo(ViewConst.AltarView, altars?.viewType, altars?.altarType);
    },
  },
});
