import { addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { ArenaReportRecord } from './messages.ts';
import { ArenaFightRepotRes } from './records/ArenaFightRepotRes.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    arvo?: ArenaReportRecord;
  }
}

addShared(SharedKind.report, ({ arvo }) => {
  const report = arvo && new ArenaFightRepotRes(arvo);
  if (report) App.ViewManager.open(ViewConst.ArenaReportDetailView, { report, fromShare: true });
});
