import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { WarReportNews } from '../../world/messages.ts';
import { isMe, isMyLeague } from '../../world/neighbours.ts';
import type { WarReportRecord } from '../../world/records/wire.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { SysCityWarReportType } from '../../world/WorldEnums.ts';

export type WarReport = ReportMsg;

const { ALL, ALLIANCE, PERSONAL } = SysCityWarReportType;

/** The three lists of reports of the war for the system cities, each with the oldest first. */
export class WarReports {
  private readonly lists = new Map<SysCityWarReportType, WarReport[]>();

  of = (list: SysCityWarReportType): readonly WarReport[] => this.lists.get(list) ?? [];
  clear = (): void => this.lists.clear();

  /** True if any of them was new. */
  add(list: SysCityWarReportType, records: readonly WarReportRecord[]): boolean {
    const reports = [...this.of(list)];
    for (const record of records)
      if (!reports.some((report) => report.getId() === record.id)) reports.push(new ReportMsg(record));
    const hasGrown = reports.length > this.of(list).length;
    reports.sort((a, b) => a.getSendTime() - b.getSendTime());
    this.lists.set(list, reports.slice(-WorldConfig.cityWarReportLimit));
    return hasGrown;
  }

  /** Gives the lists that have changed. */
  take({ rm, vo, lids = [], aids = [] }: WarReportNews): SysCityWarReportType[] {
    if (rm === 1) {
      this.clear();
      return [ALL, ALLIANCE, PERSONAL];
    }
    const concerned = [ALL, ...(lids.some(isMyLeague) ? [ALLIANCE] : []), ...(aids.some(isMe) ? [PERSONAL] : [])];
    return concerned.filter((list) => vo && this.add(list, [vo]));
  }
}
