import { addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { DuelReportRecord } from './messages.ts';
import { KingBattleReportVo } from './records/KingBattleReportVo.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    kbvo?: DuelReportRecord;
  }
}

addShared(SharedKind.report, ({ kbvo }) => {
  const report = kbvo && new KingBattleReportVo(kbvo);
  if (report) App.ViewManager.open(ViewConst.KingBattleReportDetail, { report, fromShare: true });
});
