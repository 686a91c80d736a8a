import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';
import { MailReportType } from '../MailConst.ts';

/** The screen that shows a report. */
export function viewOfReport(report: ReportMsg) {
  if (report.getRc() === MailReportType.DETECT) return ViewConst.MailReporDetDetail;
  return report.getH() ? ViewConst.MailReportTeamAttkDetail : ViewConst.MailReportAttkDetail;
}

export function openReport(report: ReportMsg, options?: { readonly fromShare?: boolean }): void {
  App.ViewManager.open(viewOfReport(report), report, options);
}
