import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ofLord } from '#framework/ofLord.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LeagueConst } from './LeagueConst.ts';
import { LeagueModel } from './LeagueModel.ts';
import { LeagueProxy } from './LeagueProxy.ts';
import { FeaturesProxy } from './proxies/FeaturesProxy.ts';
import { LeagueArenaProxy } from './proxies/LeagueArenaProxy.ts';
import { RecruitProxy } from './proxies/RecruitProxy.ts';
import { TerritoryProxy } from './proxies/TerritoryProxy.ts';
import './territory/mapObjects.ts';
import { views } from './views.ts';
import './arena/formation.ts';
import './guideSwitches.ts';
import './arena/reportKind.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.League]: LeagueController;
  }
}

/** The alliances: how lords come together, and what they do as members. */
export class LeagueController extends BaseController<LeagueModel> {
  private readonly leagueProxy = new LeagueProxy(this);
  private readonly territory = new TerritoryProxy(this);
  /** Windows that list wars and are open now. */
  @ofLord private accessor warWindowCount = 0;
  /** The mail of the invitation that the player has tapped. */
  @ofLord accessor mId: number | undefined;

  constructor() {
    super();
    this.model = new LeagueModel(this);
    App.ViewManager.registerAll(views, this);
    this.bindMembership(this.leagueProxy);
    this.bindRecruiting(new RecruitProxy(this));
    this.bindFeatures(new FeaturesProxy(this));
    this.bindArena(new LeagueArenaProxy(this));
    this.bindTerritory(this.territory);
    App.TimerManager.doTimer(1000, 0, this.updateTimer, this);
  }

  private bindMembership(proxy: LeagueProxy): void {
    this.registerFunc(LeagueConst.LEAGUE_LOAD_REQ, this.load);
    this.registerFunc(LeagueConst.LEAGUE_FOUND_REQ, proxy.found);
    this.registerFunc(LeagueConst.LEAGUE_JOIN_APPLY_REQ, proxy.apply);
    this.registerFunc(LeagueConst.LEAGUE_QUICK_JOIN_REQ, proxy.quickJoin);
    this.registerFunc(LeagueConst.LEAGUE_QUIT_REQ, proxy.quit);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_LIST_REQ, proxy.loadList);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_MEMBER_REQ, proxy.loadMembers);
    this.registerFunc(LeagueConst.LEAGUE_VIEW_REQ, proxy.view);
    this.registerFunc(LeagueConst.LEAGUE_MEMBER_BANISH_REQ, proxy.banish);
    this.registerFunc(LeagueConst.LEAGUE_OFFICE_APPOINT_REQ, proxy.appoint);
    this.registerFunc(LeagueConst.LEAGUE_MASTER_IMPEACH_REQ, proxy.impeach);
    this.registerFunc(LeagueConst.LEAGUE_RENAME_REQ, proxy.rename);
    this.registerFunc(LeagueConst.LEAGUE_SET_NOTICE_REQ, proxy.setNotice);
    this.registerFunc(LeagueConst.LEAGUE_FLAG_MODIFY_REQ, proxy.setEmblem);
    this.registerFunc(LeagueConst.LEAGUE_EMAIL_SEND_REQ, proxy.mail);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_LOGS_REQ, proxy.loadLog);
  }

  private bindRecruiting(proxy: RecruitProxy): void {
    this.registerFunc(LeagueConst.LEAGUE_APPLIES_LOAD_REQ, proxy.loadApplications);
    this.registerFunc(LeagueConst.LEAGUE_DEAL_APPLY_REQ, proxy.deal);
    this.registerFunc(LeagueConst.LEAGUE_CLEAR_APPLIES_REQ, proxy.clear);
    this.registerFunc(LeagueConst.LEAGUE_OPTION_REQ, proxy.setTerms);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_MATCH_AVA_REQ, proxy.loadCandidates);
    this.registerFunc(LeagueConst.LEAGUE_INVITE_REQ, proxy.invite);
    this.registerFunc(LeagueConst.LEAGUE_INVITE_ALL_REQ, proxy.inviteAll);
    this.registerFunc(LeagueConst.LOOK_LEAGUE_INVITE_REQ, proxy.lookAtInvitation);
    this.registerFunc(LeagueConst.LOOK_LEAGUE_BASEMSG_REQ, proxy.lookAtMail);
    this.registerFunc(LeagueConst.LEAGUE_REPLY_INVITE_REQ, proxy.reply);
  }

  private bindFeatures(proxy: FeaturesProxy): void {
    this.registerFunc(LeagueConst.LOAD_LEAGUE_BASEMSG_REQ, proxy.loadMarks);
    this.registerFunc(LeagueConst.LEAGUE_SCIENCE_LOAD_REQ, proxy.loadScience);
    this.registerFunc(LeagueConst.LEAGUE_SCIENCE_DONATE_REQ, proxy.donate);
    this.registerFunc(LeagueConst.LEAGUE_SCIENCE_RECOVERDNT_REQ, proxy.recoverDonations);
    this.registerFunc(LeagueConst.LEAGUE_SCIENCE_RECOMMD_REQ, proxy.recommend);
    this.registerFunc(LeagueConst.LEAGUE_GIVE_ASSISTANCE_REQ, proxy.help);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_HELP_INFO_REQ, proxy.loadCalls);
    this.registerFunc(LeagueConst.LEAGUE_CHECK_HELP_INFO_REQ, proxy.checkCalls);
    this.registerFunc(LeagueConst.LEAGUE_SHOP_LOAD_REQ, proxy.loadShop);
    this.registerFunc(LeagueConst.LEAGUE_SHOP_BUY_REQ, proxy.buy);
    this.registerFunc(LeagueConst.LEAGUE_MINE_REQ, proxy.loadMines);
    this.registerFunc(LeagueConst.LEAGUE_GET_RESOURCE_REQ, proxy.takeResource);
  }

  private bindArena(proxy: LeagueArenaProxy): void {
    this.registerFunc(LeagueConst.LEAGUE_LOAD_CAST_REQ, proxy.loadCast);
    this.registerFunc(LeagueConst.LEAGUE_SET_CAST_REQ, proxy.setCast);
    this.registerFunc(LeagueConst.LEAGUE_PROVOKE_REQ, proxy.provoke);
    this.registerFunc(LeagueConst.LEAGUE_VIEW_CAST_REQ, proxy.viewCast);
    this.registerFunc(LeagueConst.LEAGUE_ARENA_FIGHT_REQ, proxy.fight);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_REPORT_REQ, proxy.loadReports);
    this.registerFunc(LeagueConst.LEAGUE_VIEW_REPORT_REQ, proxy.viewReport);
    this.registerFunc(LeagueConst.LEAGUE_SHARE_REPORT_REQ, proxy.shareReport);
    this.registerFunc(LeagueConst.clearArenaRpInfo, () => this.model.clearArenaRpInfo());
    this.registerFunc(LeagueConst.CHANGE_LEAGUE_AREAN_TROOPS, (hero, troops, battleType) => {
      const arena = this.model.arenaData;
      if (battleType === EmbattleType.LEAGUEARENADEFENCE) arena?.setMyDefenceHeroSoldier(hero, troops);
      if (battleType === EmbattleType.LEAGUEARENA) arena?.setMyChallengeHeroSoldier(hero, troops);
    });
  }

  private bindTerritory(proxy: TerritoryProxy): void {
    this.registerFunc(LeagueConst.LEAGUE_LOAD_WARS_REQ, proxy.loadWars);
    this.registerFunc(LeagueConst.LEAGUE_WAR_WIN_REQ, this.countWarWindow);
    this.registerFunc(LeagueConst.LEAGUE_LOAD_BUILD_REQ, proxy.loadBuildings);
    this.registerFunc(LeagueConst.LEAGUE_PLACE_BUILD_REQ, proxy.place);
    this.registerFunc(LeagueConst.LEAGUE_BUILD_LOOK_TROOP_REQ, proxy.lookAtTroops);
    this.registerFunc(LeagueConst.LEAGUE_DISMANTLE_BUILD_REQ, proxy.dismantle);
    this.registerFunc(LeagueConst.LEAGUE_CANCEL_DISMANTLE_REQ, proxy.cancelDismantling);
    this.registerFunc(LeagueConst.LEAGUE_MINE_COLLECT_REQ, proxy.lookAtGatherers);
    this.registerFunc(LeagueConst.LEAGUE_TOWER_HARM_REQ, proxy.lookAtHarm);
    this.registerFunc(LeagueConst.LEAGUE_DEPOT_LOOK_REQ, proxy.lookAtDepot);
  }

  renewWars(): void {
    this.territory.renewWars();
  }

  setMailId(mail?: number): void {
    this.mId = mail;
  }

  /** A new connection does not know of the windows that stay open. */
  private load(): Promise<string> {
    if (this.warWindowCount > 0) this.territory.watchWars(1);
    return this.leagueProxy.load();
  }

  /** The reply to what the player did, and a push, may both tell that he is a member now. */
  joinSuc(): void {
    if (!this.model.joinSuc()) return;
    for (const load of [
      'LEAGUE_LOAD_REQ',
      'LEAGUE_LOAD_BUILD_REQ',
      'LOAD_LEAGUE_BASEMSG_REQ',
      'LEAGUE_SHOP_LOAD_REQ',
    ] as const)
      void this.applyFunc(LeagueConst[load]);
  }

  /** The server only hears of the first window that opens and of the last one that closes. */
  private countWarWindow(isOpen: 0 | 1): void {
    const before = this.warWindowCount;
    this.warWindowCount = Math.max(0, before + (isOpen ? 1 : -1));
    if (before === 0 || this.warWindowCount === 0) this.territory.watchWars(isOpen);
  }

  private updateTimer(): void {
    this.updateLeagueBuildCd();
    if (this.model.hasHelpedTreasureRipened()) this.model.updateMyTreByCD();
  }

  private updateLeagueBuildCd(): void {
    const { league } = this.model;
    const gone = league?.builds.filter((building) => building.isGone()) ?? [];
    if (!league || gone.length === 0) return;
    league.builds = league.builds.filter((building) => !gone.includes(building));
    this.model.notify(ProtoType.LEAGUE_BUILD_UPDATE_PUSH, new Set(gone.map(({ type }) => type)));
  }
}
