import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { RpTargetType } from '../../../records/RpTargetType.ts';
import { reportKindOf } from '../reportKinds.ts';

/** Plays a fight that came with its report. Those of the boss and the campaign end on their result screens again. */
export function playStored(fight: BattleReport, kind: RpTargetType | undefined, battleType: number): void {
  const showResult = () => {
    // A hold that still waits behind another popup would begin after its battle, and never end.
    if (SequeneceUtils.currShowSeq !== ShowSeqType.Fight) SequeneceUtils.cancelFight();
    reportKindOf(kind)?.showResult?.(battleType);
  };
  SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, fight, 0, showResult);
}
