import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MailReportTeamAttackView } from '#modules/mail/fights/MailReportTeamAttackView.ts';
import { ReportScreen } from '#modules/mail/mail/reports/frame/ReportScreen.ts';
import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import { TeamwarConst } from '../TeamwarConst.ts';
import type { TeamwarReportVo } from '../TeamwarReportVo.ts';
import { TeamwarGet } from './TeamwarGet.ts';
import { TeamwarRpDetailItem } from './TeamwarRpDetailItem.ts';

/** The report of a team battle: what it has brought, and its fights. It lies in no mailbox. */
export class TeamwarAtkDetailView extends ReportScreen {
  private entry: TeamwarReportVo | undefined;

  override open(entry?: TeamwarReportVo, fromShare = false): void {
    const report = entry?.rps ?? new ReportMsg({ id: 0 });
    this.entry = entry;
    this.begin(report, fromShare);
    this.showOutcome(report.isBlo() === report.isSuc());
    const isHere = { save: false, life: false, find: false, delete: false, chat: false, replay: false };
    this.offer({ ...isHere, share: true });
    this.titleLb.text = TeamwarConfig.getConfVo(entry?.tid ?? 0)?.name ?? '';
    if (!entry) return;
    this.addSection('zb_font_zhandoudeshi_png', () => new TeamwarGet(entry));
    this.scrCont.add(new MailReportTeamAttackView(report, report.isBlo(), fromShare, TeamwarRpDetailItem));
  }

  protected override share(channel: 1 | 2): void {
    const { rid } = this.entry ?? {};
    if (rid !== undefined)
      App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_SHARE_REQ, rid, channel);
  }

  protected placeToFind(): undefined {}
}
