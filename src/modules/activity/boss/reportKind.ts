import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';

addReportKinds({
  [RpTargetType.BOSS]: {
    title: (report) => App.tr(5930, escapeMarkup(report.getFill()[0] ?? '')),
    showResult() {
      const boss = controllerOf(ControllerConst.Boss)?.getLastFightData();
      if (boss) SequeneceUtils.showFightResultView(1, boss, EmbattleType.BOSS);
    },
  },
});
