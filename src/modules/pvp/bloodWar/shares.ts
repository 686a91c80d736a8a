import { addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { ChallengeReportRecord } from './messages.ts';
import { ChallengeFightRepotRes } from './records/ChallengeFightRepotRes.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    cvo?: ChallengeReportRecord;
  }
}

addShared(SharedKind.report, ({ cvo }) => {
  if (!cvo) return;
  const report = new ChallengeFightRepotRes(cvo);
  controllerOf(ControllerConst.BloodWar)?.setCurOpenReport(report);
  App.ViewManager.open(ViewConst.BloodWarReportDetail, report, true);
});
