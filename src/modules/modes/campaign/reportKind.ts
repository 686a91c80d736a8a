import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';

/** Fights of the campaign, and of all modes whose results look like its own. */
addReportKinds({
  [RpTargetType.BATTLEFIGHT]: {
    title(report) {
      const post = modelOf(ControllerConst.Battle)?.getLatestFightTargetStr();
      return post ? StringUtils.formatStr(report.getContent(), post) : App.tr(7310, escapeMarkup(report.getTn()));
    },
    showResult(battleType) {
      const post = modelOf(ControllerConst.Battle)?.getLatestFightData();
      if (post) SequeneceUtils.showFightResultView(post.w ?? 0, post, battleType);
    },
  },
});
