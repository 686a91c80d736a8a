import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '../campaign/results/modes.ts';

addResultModes({
  [EmbattleType.Teamwar]: {
    showsSpoils: true,
    leadBack: () => leadBackTo(ViewConst.TeamwarMainView),
    report: {
      view: ViewConst.TeamwarAtkDetailView,
      open() {
        App.ViewManager.open(this.view, modelOf(ControllerConst.Teamwar)?.getCurOpenReport());
      },
    },
  },
});
