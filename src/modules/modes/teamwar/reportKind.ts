import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { TeamwarConst } from './TeamwarConst.ts';

addReportKinds({
  [RpTargetType.TEAMWAR]: {
    isOfTeam: true,
    hidesProsperity: true,
    replay: (fight, fromShare) =>
      App.ControllerManager.applyFunc(
        ControllerConst.Teamwar,
        TeamwarConst.TEAMWAR_REPORT_DETAIL_REQ,
        fight,
        fromShare,
      ),
  },
});
