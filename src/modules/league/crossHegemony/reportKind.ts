import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CrossType } from '#modules/mail/mail/MailConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { LeagueHCrossConst } from './LeagueHCrossConst.ts';

addReportKinds({
  [RpTargetType.LeagueHCross]: {
    isOfFighters: true,
    hidesProsperity: true,
    cross: CrossType.SUPREMACY_MODE,
    seenBy: 'attacker',
    share: (report, channel) =>
      App.ControllerManager.applyFunc(
        ControllerConst.LeagueHCross,
        LeagueHCrossConst.COSSUPREMACY_RPTSHARE_REQ,
        report.getId(),
        channel,
      ),
  },
});
