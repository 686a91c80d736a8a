import { product } from '#common/text/decimals.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { joinMode, meetsLimits } from './joining/terms.ts';
import { LeagueConfig } from './LeagueConfig.ts';
import type { LeaguePower } from './LeagueEnums.ts';
import { getJobName, getLeague, getLeagueMj } from './myLeague.ts';
import type { LeagueApplyVo } from './records/LeagueApplyVo.ts';
import type { LeagueMemberVo } from './records/LeagueMemberVo.ts';
import type { LeagueVo } from './records/LeagueVo.ts';

/** What decides whether a lord may join an alliance. */
interface JoinTerms {
  readonly leaguerNum: number;
  readonly leaguerMaxNum: number;
  /** 1 by approval, 2 freely. */
  readonly apply: number;
  readonly limitScore: number;
  readonly limitLv: number;
}

/** A row of `league_notice`, and what is put into it. */
interface LogEntry {
  readonly ty: number;
  readonly f?: readonly (number | string)[];
}

const jobIcons: Readonly<Record<number, string>> = {
  [LeagueJobId.level3]: 'v1_img_fumengzhi_png',
  [LeagueJobId.level2]: 'v1_img_jingying_png',
  [LeagueJobId.level1]: 'v1_img_chengyuan_png',
};

const model = () => modelOf(ControllerConst.League);

/** What the player is in his alliance, and what he may do there. */
export const LeagueUtil = {
  getLeague,
  getLeagueMj,
  getJobName,
  isHave: (): boolean => !!getLeague(),
  getIsMyPowerEnough: (power: LeaguePower): boolean => LeagueConfig.isHavePower(power),
  isLeagueMaster: (): boolean => getLeagueMj() === LeagueJobId.level4,
  /** Leader or deputy. */
  isLeagueMaster2: (): boolean => LeagueUtil.isLeagueMaster() || getLeagueMj() === LeagueJobId.level3,
  getMemberIconByType: (job: number): string => jobIcons[job] ?? 'v1_img_mnegzhu_png',

  /** Whether a member can be expelled: only those of a lower job can. */
  canKick(job: number): boolean {
    const mine = getLeagueMj();
    return mine !== undefined && LeagueConfig.canKick(mine) && mine < job;
  },

  isCanJoin({ leaguerNum, leaguerMaxNum, apply, limitScore, limitLv }: JoinTerms): boolean {
    if (leaguerNum >= leaguerMaxNum) return false;
    return apply === joinMode.free || meetsLimits({ limitScore, limitLv });
  },

  /** The values are mostly names that players have chosen. */
  getLeagueLogCont: ({ ty, f = [] }: LogEntry): readonly TextRun[] =>
    StringUtils.formatTextFlow(
      LeagueConfig.getNotic(ty)?.noticecontent ?? '',
      ...f.map((value) => escapeMarkup(String(value))),
    ),

  getLeagueList: (): readonly LeagueVo[] => model()?.getLeagueList() ?? [],
  getLeagueApplyList: (): readonly LeagueApplyVo[] => model()?.getLeagueApplyList() ?? [],
  getLeagueMemberList: (): readonly LeagueMemberVo[] => model()?.getLeagueMemberList() ?? [],
  getLeagueInviteList: (): readonly LeagueApplyVo[] => model()?.getLeagueInviteList() ?? [],
  /** Copies, for lists that sort and mark them. */
  getLeagueMemberShowList: (): LeagueMemberVo[] =>
    LeagueUtil.getLeagueMemberList().map((member) => assign(Object.create(Object.getPrototypeOf(member)), member)),
  getMemberById: (lord: number): LeagueMemberVo | undefined => model()?.getMemberById(lord),

  /** "50%" while the event runs that speeds up the alliance's building. */
  isLeagueBuildActOpen(): string | undefined {
    const event = modelOf(ControllerConst.LeagueBuildAct);
    return event?.openState && event.actData?.actState === ActState.running
      ? `${product(event.actData.speed, 100)}%`
      : undefined;
  },
};
