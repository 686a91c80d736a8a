import { App } from '#framework/App.ts';
import { ReportRow } from '../../fights/ReportRow.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';

export class MailReportAtkItem extends ReportRow<ReportMsg> {
  protected tell(report: ReportMsg) {
    return {
      picture: report.getImgIcon(),
      isRead: report.getIsRead(),
      title: App.tr(7487, report.getTitle()),
      line: report.getFilledContent(),
      time: report.getSendTime(),
    };
  }
}
