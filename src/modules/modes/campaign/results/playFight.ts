/** The road from a fight's request through its playback to the result screen, for all modes of `modes.ts`. */
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import type { FightPost } from '#modules/fight/fight/FightViewData.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { FightReply } from '../messages.ts';
import { type FightResult, HeroExpVo } from './FightResult.ts';

interface Playing {
  readonly post?: FightPost | undefined;
  /** The battle can't be skipped. */
  readonly isNoJump?: boolean;
  /** The battle has been watched, and its result is about to show: the time to change the mode's model. */
  readonly played?: () => void;
}

/** Popups wait from the request until its battle ends, or until it is clear that there is none: then it resolves to false. */
export async function holdPopupsFor(request: ServerRequest, isAccepted: () => boolean): Promise<boolean> {
  SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
  await request.done();
  if (!isAccepted()) SequeneceUtils.cancelFight();
  return isAccepted();
}

/** Call it as the reply arrives: the lord's bar starts from the record as it is then. */
export function playFight(reply: FightReply, type: EmbattleType, { post, isNoJump, played }: Playing = {}): void {
  const { exp = 0, lv = 1 } = modelOf(ControllerConst.Avatar)?.getAvatarInfo() ?? {};
  const heroExp = (reply.hes ?? []).map((entry) => new HeroExpVo(entry));
  const result: FightResult = { ...reply, heroExp, preAvatarInfo: { exp, lv } };
  const complete = () => {
    modelOf(ControllerConst.Battle)?.saveLatestFightData(result, post?.id);
    played?.();
    SequeneceUtils.showFightResultView(reply.w, result, type);
  };
  playHeld(reply.rpt, complete, isNoJump, post);
}

/** Plays a battle for which popups are held. What `played` lines up shows before all that has waited. */
export function playHeld(report: BattleReport, played: () => void, isNoJump?: boolean, post?: FightPost): void {
  const complete = () => {
    // A hold that still waits behind another popup would begin after its battle, and never end.
    if (SequeneceUtils.currShowSeq !== ShowSeqType.Fight) SequeneceUtils.cancelFight();
    played();
  };
  App.ControllerManager.applyFunc(
    ControllerConst.Fight,
    FightConst.playReport,
    report,
    0,
    complete,
    false,
    isNoJump,
    post,
  );
}
