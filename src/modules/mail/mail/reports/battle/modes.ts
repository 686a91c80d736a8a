import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import { LeagueHCrossConst } from '#modules/league/crossHegemony/LeagueHCrossConst.ts';
import { LeagueHConst } from '#modules/league/hegemony/LeagueHConst.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { PassGeneralConst } from '#modules/modes/expedition/PassGeneralConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { CrossType } from '../../MailConst.ts';
import { RpTargetType } from '../../RpTargetType.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';

/** What the report screen does for the modes that keep their reports themselves. */

/** False if the report is the mailbox's. Each module says by itself that it was shared, once the server has agreed. */
export function shareByMode(report: ReportMsg, channel: 1 | 2, uid: number | string | undefined): boolean {
  const { ControllerManager: modules } = App;
  const id = report.getId();
  const shares: Partial<Record<RpTargetType, () => unknown>> = {
    [RpTargetType.LEAGUEARENA]: () =>
      modules.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_SHARE_REPORT_REQ, uid ?? id, channel),
    [RpTargetType.PASSGENERAL]: () =>
      modules.applyFunc(ControllerConst.PassKillGeneral, PassGeneralConst.EXPEDITE_SHARE_REQ, channel, id),
    [RpTargetType.SYSCITYWAR]: () =>
      modules.applyFunc(ControllerConst.World, WorldConst.WORLD_CITYREPORTSHARE_REQ, id, channel),
    [RpTargetType.LEAGUEHEGEMONY]: () =>
      modules.applyFunc(ControllerConst.LeagueHegemony, LeagueHConst.HEGEMONY_RPTSHARE_REQ, id, channel),
    [RpTargetType.LeagueHCross]: () =>
      modules.applyFunc(ControllerConst.LeagueHCross, LeagueHCrossConst.COSSUPREMACY_RPTSHARE_REQ, id, channel),
  };
  const share = report.ty && shares[report.ty];
  share?.();
  return !!share;
}

export function crossModeOf(kind: RpTargetType | undefined): CrossType | undefined {
  if (kind === RpTargetType.LeagueHCross) return CrossType.SUPREMACY_MODE;
  return kind === RpTargetType.CentralPlainsReport ? CrossType.PLAIN_MODE : undefined;
}

/** Plays a fight that came with its report. Those of the boss and the campaign end on their result screens again. */
export function playStored(fight: BattleReport, kind: RpTargetType | undefined, battleType: number): void {
  const showResult = () => {
    // A hold that still waits behind another popup would begin after its battle, and never end.
    if (SequeneceUtils.currShowSeq !== ShowSeqType.Fight) SequeneceUtils.cancelFight();
    const boss = kind === RpTargetType.BOSS && controllerOf(ControllerConst.Boss)?.getLastFightData();
    const post = kind === RpTargetType.BATTLEFIGHT && modelOf(ControllerConst.Battle)?.getLatestFightData();
    if (boss) SequeneceUtils.showFightResultView(1, boss, EmbattleType.BOSS);
    if (post) SequeneceUtils.showFightResultView(post.w ?? 0, post, battleType);
  };
  SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, fight, 0, showResult);
}

export function backToExpeditionResult(): void {
  const expedition = controllerOf(ControllerConst.PassKillGeneral);
  const result = expedition?.model.getLatestFightData();
  if (!expedition || !result) return;
  const isWon = expedition.model.isWin();
  if (App.ViewManager.isOpen(isWon ? ViewConst.BattleSuccess : ViewConst.BattleFail)) return;
  const shown = { s: 3, heroExp: expedition.getCurFakeHeroExpData(), ...(result.ob && { ps: result.ob }) };
  SequeneceUtils.showFightResultView(Number(isWon), shown, EmbattleType.PASSGENERAL);
}
