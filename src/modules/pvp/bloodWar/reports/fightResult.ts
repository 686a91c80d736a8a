import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '#modules/modes/campaign/results/modes.ts';
import { BloodWarConst } from '../BloodWarConst.ts';
import type { ChallengeFightRepotRes } from '../records/ChallengeFightRepotRes.ts';

declare module '#modules/modes/campaign/results/FightResult.ts' {
  interface FightResult {
    readonly challenge?: ChallengeFightRepotRes;
  }
}

addResultModes({
  [EmbattleType.BLOODWAR]: {
    leadBack({ challenge }, isWin) {
      leadBackTo(ViewConst.BloodWarMain);
      if (isWin) say(7866, challenge?.star ?? 0, challenge?.itl ?? 0);
    },
    report: {
      view: ViewConst.BloodWarReportDetail,
      open({ challenge }) {
        if (!challenge) return;
        controllerOf(ControllerConst.BloodWar)?.setCurOpenReport(challenge);
        App.ViewManager.open(ViewConst.BloodWarReportDetail, challenge);
        const read = { type: 1, reportId: challenge.rid };
        App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_READ_REPORT_REQ, read);
      },
    },
  },
});
