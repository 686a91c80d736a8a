import type { AvaVo } from '../../../records/AvaVo.ts';
import type { FightVo } from '../../../records/FightVo.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { isKind, RpTargetType } from '../../../records/RpTargetType.ts';
import { MailUtil } from '../../MailUtil.ts';
import type { Offers } from '../frame/ReportFrame.ts';
import { reportKindOf } from '../reportKinds.ts';
import type { Gains } from '../sections/MailReportDetailFightGet.ts';

/** What the report of one fight offers and shows. `fight` is absent when the army has only gathered. */

export const opponentIn = (report: ReportMsg, fight: FightVo | undefined): AvaVo | undefined =>
  report.isBlo() ? fight?.getDefe() : fight?.getOff();

export function offersOf(report: ReportMsg, fight: FightVo | undefined, fromShare: boolean): Offers {
  const is = (...names: (keyof typeof RpTargetType)[]) => isKind(report.getTargetType(), ...names);
  const kept = reportKindOf(report.getTargetType());
  const isInMailbox = !kept;
  const hasFought = [fight?.getOff(), fight?.getDefe()].some((side) => MailUtil.isPlayerFightById(side?.getId()));
  const isAgainstLord = opponentIn(report, fight)?.getIsNpc() === false;
  return {
    save: isInMailbox,
    delete: isInMailbox,
    life: isInMailbox && !fromShare,
    share: isInMailbox || (!!kept.share && (!kept.isOfFighters || hasFought)),
    find: isInMailbox || !!kept.isOnMap,
    chat: isAgainstLord && (is('PLAYER') || (is('MINE') && report.getJunGong() !== undefined)),
    replay: !isInMailbox || (!is('LEAGUETOWL', 'LEAGUEMINE', 'LEAGUEDEPOT') && (!fight || !!fight.getFightId())),
  };
}

export function showsGains(report: ReportMsg, fight: FightVo, isOfRally: boolean): boolean {
  const kind = report.getTargetType();
  if (kind === RpTargetType.PLAYER) return !(report.getItl() && isOfRally);
  return (
    !reportKindOf(kind)?.isOfTeam && (report.isAllTool().length > 0 || !!fight.getFightJungong() || !!report.getItl())
  );
}

export function gainsOf(report: ReportMsg, fight: FightVo | undefined, isOfRally: boolean): Gains {
  if (isOfRally) return { jg: fight?.getFightJungong() };
  if (!report.isAllOb()) return { jg: fight?.getFightJungong(), jf: report.getItl() };
  const [teamType, da, jg] = [report.getTargetType(), report.getFightObtainAndTool(1), report.getJunGong()];
  const spMine = teamType === RpTargetType.MINE && !report.isBlo() && jg !== undefined && (da?.length ?? 0) > 1;
  const tool =
    teamType === RpTargetType.PLAYER || !fight || spMine ? report.getFightObtainAndTool(2) : report.isAllTool();
  return { da, tool, jg, teamType, spMine, isGather: !fight, havp: report.getHavp(), jf: report.getItl() };
}

/** Markup. */
export const titleOf = (report: ReportMsg): string =>
  reportKindOf(report.getTargetType())?.title?.(report) ?? report.getFilledContent();
