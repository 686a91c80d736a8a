import { BaseModel } from '#framework/BaseModel.ts';
import type { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { LeagueApplyVo } from '../records/LeagueApplyVo.ts';
import { LeagueMemberVo } from '../records/LeagueMemberVo.ts';
import { LeagueNewsVo } from '../records/LeagueNewsVo.ts';
import { LeagueVo } from '../records/LeagueVo.ts';
import type * as Wire from '../records/wire.ts';

/** Part of the alliance's model: the lists that its screens show. */
export class LeagueLists extends BaseModel {
  /** The player's own alliance. */
  league: LeagueVo | undefined;
  /** Alliances that he can join. */
  leagueList: LeagueVo[] = [];
  leagueMemberList: LeagueMemberVo[] = [];
  /** Lords who want to join. */
  leagueApplyList: LeagueApplyVo[] = [];
  /** Lords who can be invited, the strongest first. */
  leagueInviteList: LeagueApplyVo[] = [];
  /** The oldest first. */
  leagueNews: LeagueNewsVo[] = [];
  /** The newest first. */
  logs: readonly Wire.LogRecord[] = [];

  getLeague = (): LeagueVo | undefined => this.league;
  getLeagueList = (): readonly LeagueVo[] => this.leagueList;
  getLeagueById = (id: number): LeagueVo | undefined => this.leagueList.find((league) => league.id === id);
  getLeagueMemberList = (): readonly LeagueMemberVo[] => this.leagueMemberList;
  getMemberById = (id: number): LeagueMemberVo | undefined => this.leagueMemberList.find((member) => member.id === id);
  getLeagueJobNUum = (job: LeagueJobId): number =>
    this.leagueMemberList.filter(({ jobType }) => jobType === job).length;
  getLeagueApplyList = (): readonly LeagueApplyVo[] => this.leagueApplyList;
  getLeagueInviteList = (): readonly LeagueApplyVo[] => this.leagueInviteList;
  getUnionNews = (): readonly LeagueNewsVo[] => this.leagueNews;
  getLeagueLogs = (): readonly Wire.LogRecord[] => this.logs;

  // ---- members ----

  updateMemberByServive({ mvo = [], rm }: { mvo?: readonly Wire.MemberRecord[]; rm?: number }): void {
    this.loadMemberList(mvo, LeagueConst.LEAGUE_MEMBER_CHANGE);
    if (!rm) return;
    this.notify(LeagueConst.LEAGUE_MEMBER_CHANGE);
    this.leagueMemberList = this.leagueMemberList.filter(({ id }) => id !== rm);
  }

  /** Updates those who are known and adds the others, of whom it gives notice if one is named. */
  loadMemberList(records: readonly Wire.MemberRecord[], notice?: typeof LeagueConst.LEAGUE_MEMBER_CHANGE): void {
    for (const record of records) {
      const known = this.getMemberById(record.aid);
      if (known) known.refreshDatasByService(record);
      else {
        this.leagueMemberList.push(new LeagueMemberVo(record));
        if (notice) this.notify(notice);
      }
    }
  }

  refreshUnionMemberList(records: readonly Wire.MemberRecord[]): void {
    this.loadMemberList(records.filter(({ aid }) => this.getMemberById(aid)));
  }

  // ---- applications and invitations ----

  loadApplyList(records: readonly Wire.ApplicantRecord[]): void {
    this.leagueApplyList = records.map((record) => new LeagueApplyVo(record));
  }

  loadInviteList(records: readonly Wire.ApplicantRecord[]): void {
    this.leagueInviteList = records.map((record) => new LeagueApplyVo(record)).sort((a, b) => b.sc - a.sc);
  }

  setInviteAll(): void {
    for (const lord of this.leagueInviteList) lord.iv = 1;
  }

  setInvite(aid: number): void {
    for (const lord of this.leagueInviteList) if (lord.aid === aid) lord.iv = 1;
  }

  loadLeagueList(records: readonly Wire.LeagueRecord[]): void {
    this.leagueList = records.map((record) => new LeagueVo(record));
  }

  /** Whether the player has applied to that alliance. */
  setAP(league: number, value: number): void {
    const listed = this.getLeagueById(league);
    if (listed) listed.ap = value;
  }

  // ---- what has happened ----

  loadUnoinNews(records: readonly Wire.NewsRecord[]): void {
    this.leagueNews = [...this.leagueNews, ...records.map((record) => new LeagueNewsVo(record))];
    this.leagueNews.sort((a, b) => a.time - b.time);
  }

  loadLeagueLogs({ vo = [] }: { vo?: readonly Wire.LogRecord[] }): void {
    this.logs = vo.toSorted((a, b) => b.t - a.t);
  }
}
