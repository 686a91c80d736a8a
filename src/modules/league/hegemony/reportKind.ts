import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { LeagueHConst } from './LeagueHConst.ts';

addReportKinds({
  [RpTargetType.LEAGUEHEGEMONY]: {
    isOfFighters: true,
    seenBy: 'attacker',
    share: (report, channel) =>
      App.ControllerManager.applyFunc(
        ControllerConst.LeagueHegemony,
        LeagueHConst.HEGEMONY_RPTSHARE_REQ,
        report.getId(),
        channel,
      ),
  },
});
