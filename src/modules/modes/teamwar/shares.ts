import { addShared } from '#common/shares/shares.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { SharedThing } from '#modules/chat/chat/messages.ts';
import { checkRegaliaRoom } from './lobby/startGuard.ts';
import { TeamwarConfig } from './TeamwarConfig.ts';
import { TeamwarConst } from './TeamwarConst.ts';
import { TeamwarReportVo } from './TeamwarReportVo.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    /** An invitation: its chapter and its room. */
    tvo?: { tid: number; uid: number };
  }
}

function join({ tid, uid }: NonNullable<SharedThing['tvo']>): void {
  const teamWar = modelOf(ControllerConst.Teamwar);
  const level = modelOf(ControllerConst.Avatar)?.getLv() ?? 0;
  if (level < (TeamwarConfig.getConfVo(tid)?.open ?? 0)) say(1367);
  else if (!teamWar?.count) teamWar?.openBuyView();
  else if (checkRegaliaRoom())
    App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_JOIN_REQ, tid, uid);
}

/** An invitation, or the report of a battle. */
addShared(SharedKind.teamWar, ({ tvo, rpt }) => {
  if (tvo) join(tvo);
  else if (rpt) {
    const report = new TeamwarReportVo({ reportMsg: rpt, tid: rpt.twTid });
    App.ViewManager.open(ViewConst.TeamwarAtkDetailView, report, true);
  }
});
