import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { outcomePicture, ReportRow } from '#modules/mail/fights/ReportRow.ts';
import { ReportType } from '../ArenaConst.ts';
import type { ReportRow as Entry } from '../ArenaModel.ts';
import type { ArenaFightRepotRes } from '../records/ArenaFightRepotRes.ts';

/** Texts of unread reports and of read ones. */
const contents: Readonly<Record<number, number>> = { 10460: 10494, 10461: 10495, 10462: 10496 };
const resultOf = (report: ArenaFightRepotRes): readonly [unread: number, read: number] => {
  if (report.getIsAtk()) return report.getIsWin() ? [10454, 10497] : [10456, 10499];
  return report.getIsWin() ? [10455, 10498] : [10457, 10500];
};

function rankChange(change: number, isRead: boolean): string {
  if (change === 0) return '';
  const [up, down] = isRead ? [10492, 10493] : [10458, 10459];
  return ` · ${App.tr(change < 0 ? up : down, Math.abs(change))}`;
}

export class ArenaReportItemRender extends ReportRow<Entry> {
  protected tell({ rType, report }: Entry) {
    const isRead = report.getIsRead();
    const [unread, read] = resultOf(report);
    const content = report.getContent(rType);
    const fill = report.getFill(rType).map((value) => escapeMarkup(String(value)));
    // Among others there is no victory or defeat, only a winner.
    const isOwn = rType === ReportType.MYREPORT;
    const winner = report.getIsWin() ? report.ainfo : report.dinfo;
    const result = isOwn ? App.tr(isRead ? read : unread) : App.tr('{0}获胜', escapeMarkup(winner?.name ?? ''));
    return {
      isRead,
      picture: outcomePicture(!isOwn || report.getIsVictory()),
      title: result + rankChange(report.getRankChange(), isRead),
      line: App.tr(isRead ? (contents[content] ?? content) : content, ...fill),
      time: report.ot,
    };
  }
}
