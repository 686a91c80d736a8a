import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { LeagueConst } from '../LeagueConst.ts';

addReportKinds({
  [RpTargetType.LEAGUEARENA]: {
    isOfFighters: true,
    hidesProsperity: true,
    seenBy: 'attacker',
    share: (report, channel, uid) =>
      App.ControllerManager.applyFunc(
        ControllerConst.League,
        LeagueConst.LEAGUE_SHARE_REPORT_REQ,
        uid ?? report.getId(),
        channel,
      ),
  },
});
