/*
 * Adds what the result window of a PASSGENERAL fight needs: the way back to the expedition, and
 * the opening of the fight's report out of the expedition's model.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes } from '../campaign/results/modes.ts';

addResultModes({
  [EmbattleType.PASSGENERAL]: {
    showsSpoils: true,
    // The closing `true` is the view's `isBack`, which makes it play the scene after the fight.
    leadBack: () => App.ViewManager.open(ViewConst.PassKillGeneralMain, ViewConst.PassGeneral, true),
    report: {
      view: ViewConst.MailReportAttkDetail,
      open() {
        const expedition = modelOf(ControllerConst.PassKillGeneral);
        // Any gap in this chain gives no report, and `open` then ends without a window.
        const report = expedition?.getRptById(expedition.getLatestFightData()?.rpt?.[0]?.id);
        if (!expedition || !report) return;
        App.ViewManager.open(this.view, report, { fromResult: true });
        expedition.setCurOpenReport(report);
      },
    },
  },
});
