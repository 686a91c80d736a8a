import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import type { MailMsg } from '../../records/MailMsg.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';
import { isKind } from '../../records/RpTargetType.ts';
import { MailConst, MailSenderType } from '../MailConst.ts';
import { openReport } from '../reports/openReport.ts';

/** What the rows and buttons of the mailbox do. */

export function readReport(report: ReportMsg): void {
  const { ViewManager, ControllerManager } = App;
  if (!report.getIsRead())
    ControllerManager.applyFunc(ControllerConst.Mail, MailConst.MAIL_REPORT_READ_REQ, report.getRc(), report.getId());
  if (report.getCo() && !isKind(report.getTargetType(), 'PLAYER', 'MINE'))
    ViewManager.open(ViewConst.MailDetail, report, 2);
  else openReport(report);
}

/** An invitation is shown by the alliance's module, once that has looked the alliance up. */
export function readMail(mail: MailMsg): void {
  if (mail.getSenderType() !== MailSenderType.LEAGUEINVITE) {
    App.ViewManager.open(ViewConst.MailDetail, mail);
    return;
  }
  const league = mail.getLiRes()?.getVo().id;
  if (!league) return;
  controllerOf(ControllerConst.Mail)?.saveMailLeagueData(mail);
  App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LOOK_LEAGUE_BASEMSG_REQ, league);
}
