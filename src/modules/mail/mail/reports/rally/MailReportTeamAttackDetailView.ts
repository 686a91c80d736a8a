import type { Point } from '#framework/kit/MathUtils.ts';
import { MailReportTeamAttackView } from '../../../fights/MailReportTeamAttackView.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { RpTargetType } from '../../../records/RpTargetType.ts';
import { MailUtil } from '../../MailUtil.ts';
import { ReportScreen } from '../frame/ReportScreen.ts';
import { type Gains, MailReportDetailFightGet } from '../sections/MailReportDetailFightGet.ts';

/** The report of a rally: what it has brought, and its fights, each of which leads to a report of its own. */
export class MailReportTeamAttackDetailView extends ReportScreen {
  override open(report: ReportMsg, options?: { readonly fromShare?: boolean }): void {
    this.begin(report, options?.fromShare);
    this.showOutcome(report.isBlo() === report.isSuc());
    this.offer({ save: true, share: true, life: true, find: true, delete: true, chat: false, replay: false });
    this.addSection('zb_font_zhandoudeshi_png', () => new MailReportDetailFightGet(gainsOfRally(report)));
    this.scrCont.add(new MailReportTeamAttackView(report, report.isBlo(), this.fromShare));
  }

  protected placeToFind(): Point | undefined {
    return this.report.isBlo() ? this.report.getTargetPoint() : this.report.getSponsorPoint();
  }
}

function gainsOfRally(report: ReportMsg): Gains {
  const [jf, teamType] = [report.getItl(), report.getTargetType()];
  if (report.isAllOb()) {
    // Only cities have a grid for the five resources; elsewhere they stand among the things.
    const tool = teamType === RpTargetType.PLAYER ? report.getFightObtainAndTool(2) : report.isAllTool();
    return { da: report.getFightObtainAndTool(1), tool, jf, jg: report.getJunGong(), teamType };
  }
  const own = report
    .getFightTop()
    ?.findLast((fight) => MailUtil.isPlayerFightById((report.isBlo() ? fight.off : fight.defe).getId()));
  return { jg: own?.getFightJungong(), jf };
}
