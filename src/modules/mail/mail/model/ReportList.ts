import { ReportMsg } from '../../records/ReportMsg.ts';
import type { ReportRecord } from '../../records/wire.ts';

/** A box of reports, or the saved ones. */
export class ReportList {
  reports: ReportMsg[] = [];
  /** How many the server has. */
  total = 0;
  hasUnread = false;
  /** The server has told what it holds. */
  isKnown = false;
  private readonly byId = new Map<number, ReportMsg>();

  get(id: number): ReportMsg | undefined {
    return this.byId.get(id);
  }

  /** Updates the report of that id, or makes one and puts it at an end. True if it is new. */
  take(source: ReportRecord | ReportMsg, end: 'push' | 'unshift' = 'push'): boolean {
    const held = this.get(source.id);
    held?.update(source);
    if (held) return false;
    const report = new ReportMsg(source);
    this.byId.set(report.id, report);
    this.reports[end](report);
    return true;
  }

  /** More than one: all that the server had when it was asked. */
  delete(...ids: readonly number[]): void {
    for (const id of ids) this.byId.delete(id);
    this.reports = this.reports.filter((report) => this.byId.has(report.id));
    this.total = ids.length > 1 ? this.reports.length : Math.max(0, this.total - ids.length);
  }
}
