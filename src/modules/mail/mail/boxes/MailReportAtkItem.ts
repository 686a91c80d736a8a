import { App } from '#framework/App.ts';
import type { ReportMsg } from '../records/ReportMsg.ts';
import { ReportRow } from '../reports/ReportRow.ts';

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
