import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { LeagueHCrossConst } from '../crossHegemony/LeagueHCrossConst.ts';
import { LeagueHConst } from '../hegemony/LeagueHConst.ts';
import { LeagueConfig } from './LeagueConfig.ts';
import { LeagueConst } from './LeagueConst.ts';
import { LeagueBuildType, LeaguePower } from './LeagueEnums.ts';
import { listeners, ownScreens } from './listeners.ts';
import type { Invitation, LeagueUpdate } from './messages.ts';
import { LeagueFeatures } from './model/LeagueFeatures.ts';
import { LeagueVo } from './records/LeagueVo.ts';
import type { BuildingRecord, LeagueRecord } from './records/wire.ts';

const { fort, mine, depot, bartizan } = LeagueBuildType;
const buildings = [fort, mine, depot, bartizan];

/** The player's alliance: whether he has one, what he is there, and everything that he does with others. */
export class LeagueModel extends LeagueFeatures {
  /** Invitations that wait for their notice. */
  beInvitationList: Invitation[] = [];
  /** The alliances have been explained to the player. */
  isShowFirst = false;
  private hasEntered = false;
  /** Buildings that were told before the alliance itself. */
  private earlyBuildings: readonly BuildingRecord[] = [];

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners);
  }

  refreshDatasByService({ vo, lvo, event, mvo, as, is }: LeagueUpdate): void {
    if (vo) this.loadUnionInfo(vo);
    if (lvo) this.loadLeagueList(lvo);
    if (event) this.loadUnoinNews(event);
    if (mvo) this.loadMemberList(mvo);
    if (as) this.loadApplyList(as);
    if (is) this.loadInviteList(is);
  }

  /** The first record of an alliance has its features loaded. A late change of one that the player has left is none. */
  loadUnionInfo(record: LeagueRecord): void {
    if (!this.league) {
      if (!record.id) return;
      this.league = new LeagueVo({ builds: [...this.earlyBuildings] });
      this.loadFeatures();
    }
    this.league.refreshDatasByService(record);
  }

  private loadFeatures(): void {
    const load = (id: typeof LeagueConst.LEAGUE_SCIENCE_LOAD_REQ) =>
      App.ControllerManager.applyFunc(ControllerConst.League, id);
    if (!this.technologyData) load(LeagueConst.LEAGUE_SCIENCE_LOAD_REQ);
    if (!this.helpData) load(LeagueConst.LEAGUE_CHECK_HELP_INFO_REQ);
    if (!this.cityWars) load(LeagueConst.LEAGUE_LOAD_WARS_REQ);
    if (!this.arenaData) load(LeagueConst.LEAGUE_LOAD_REPORT_REQ);
  }

  loadBuildings(builds: readonly BuildingRecord[]): void {
    if (this.league) this.league.refreshDatasByService({ builds: [...builds] });
    else this.earlyBuildings = builds;
  }

  // ---- joining and leaving ----

  /** Leads the player into his alliance. False if that has happened already: he may hear of it twice. */
  joinSuc(): boolean {
    if (this.hasEntered) return false;
    this.hasEntered = true;
    this.clearBeInvitationVo();
    if (SequeneceUtils.currShowSeq !== ShowSeqType.Fight) this.showLeague();
    return true;
  }

  private showLeague(): void {
    for (const view of [ViewConst.LeagueJoin, ViewConst.LeagueCreate, ViewConst.Mail]) App.ViewManager.close(view);
    if (!App.ViewManager.isOpen(ViewConst.LeagueView)) App.ViewManager.open(ViewConst.LeagueView);
    App.ControllerManager.applyFunc(ControllerConst.LeagueHCross, LeagueHCrossConst.COSSUPREMACY_LOAD_REQ);
    App.ControllerManager.applyFunc(ControllerConst.LeagueHegemony, LeagueHConst.HEGEMONY_LOAD_REQ);
  }

  quitLeague(): void {
    this.league = undefined;
    this.hasEntered = false;
    this.earlyBuildings = [];
    this.leagueMemberList = [];
    this.leagueList = [];
    this.dropFeatures();
    modelOf(ControllerConst.Chat)?.forgetAlliance();
    for (const view of ownScreens) App.ViewManager.close(view);
  }

  /** Who looked for his new alliance before it had come stands before the list of all. */
  leaveList(): void {
    if (this.league && App.ViewManager.isOpen(ViewConst.LeagueJoin)) this.showLeague();
  }

  /** For a lord who was expelled while he had no connection. He may be choosing an alliance, or founding one. */
  closeOwnScreens(): void {
    if (this.league || this.hasEntered) return;
    const { LeagueJoin, LeagueCreate, LeagueFlag } = ViewConst;
    const free: readonly ViewId[] = [LeagueJoin, LeagueCreate, LeagueFlag];
    for (const view of ownScreens) if (!free.includes(view)) App.ViewManager.close(view);
  }

  // ---- invitations ----

  /** The first one shows its notice, which brings on the others. */
  addBeInvitationVo(invitation: Invitation): void {
    this.beInvitationList.push(invitation);
    if (this.beInvitationList.length > 1) return;
    const { LeagueBeInvitationItem } = ViewConst;
    if (!App.ViewManager.isOpen(LeagueBeInvitationItem)) App.ViewManager.open(LeagueBeInvitationItem);
    App.ViewManager.getOpenView(LeagueBeInvitationItem)?.setNext();
  }

  clearBeInvitationVo(): void {
    this.beInvitationList = [];
    // No other view closes this one, which has a layer of its own.
    App.ViewManager.getOpenView(ViewConst.LeagueBeInvitationItem)?.hide();
    App.ViewManager.close(ViewConst.LeagueBeInvitation);
  }

  // ---- what waits for the player ----

  getMyLeagueDedicate = (): number => this.league?.ct ?? 0;
  getNewLogsCnt = (): number => this.league?.ln ?? 0;
  getIsBuildCanPlace = (): boolean => buildings.some((type) => !!this.league?.getIsBuildCanPlaceByType(type));
  getIsBuildCanBuild = (): boolean => buildings.some((type) => !!this.league?.getIsBuildUnCompleteByType(type));
  getIsBuildCanDo = (): boolean => this.getIsBuildCanBuild() || this.getIsBuildCanPlace();
  /** Applications wait. */
  getAppleRedNum = (): 0 | 1 =>
    this.league && this.league.apn > 0 && LeagueConfig.isHavePower(LeaguePower.power9) ? 1 : 0;
  getManagerRedNum = (): 0 | 1 => this.getAppleRedNum();
}

registerClass('LeagueModel', LeagueModel);
