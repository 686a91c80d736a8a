/*
 * Registers how a shared report opens: its `rpt` record is made into a `ReportMsg` and shown, and
 * without `rpt` nothing opens.
 */
import { addShared } from '#common/shares/shares.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { ReportMsg } from '../records/ReportMsg.ts';
import type { ReportRecord } from '../records/wire.ts';
import { openReport } from './reports/openReport.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    rpt?: ReportRecord;
  }
}

addShared(SharedKind.report, ({ rpt }) => rpt && openReport(new ReportMsg(rpt), { fromShare: true }));
