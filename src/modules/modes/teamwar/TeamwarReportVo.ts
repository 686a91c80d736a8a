import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { TeamReportRecord } from './messages.ts';

/** The report of one team battle. */
export class TeamwarReportVo {
  rid: number | undefined;
  win: number | undefined;
  read: number | undefined;
  /** The chapter. */
  tid: number | undefined;
  rps: ReportMsg | undefined;
  /** Whether each condition of the chapter's stars was met. */
  stars: NonNullable<ReportRecord['stars']> = [];

  constructor(record: TeamReportRecord) {
    this.update(record);
  }

  update({ rid, win, read, tid, reportMsg }: TeamReportRecord): void {
    this.rid = rid ?? this.rid;
    this.win = win ?? this.win;
    this.read = read ?? this.read;
    this.tid = tid ?? this.tid;
    if (!reportMsg) return;
    this.stars = reportMsg.stars ?? this.stars;
    if (this.rps) this.rps.update(reportMsg);
    else this.rps = new ReportMsg(reportMsg);
  }
}
