import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { LeagueTreasureConst } from '../../treasure/LeagueTreasureConst.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LEAGUEBUTTONS, LeagueButtonType, LeaguePower } from '../LeagueEnums.ts';
import { LeagueSysItem } from './LeagueSysItem.ts';
import { LeagueViewSkin, wayPlace } from './LeagueViewSkin.ts';

const { Science, Shop, Help, Welfare, Treasure, Arena, Builds, Active } = LeagueButtonType;

const ways: Readonly<Record<LeagueButtonType, readonly [view: ViewId, picture: string, finger?: Finger]>> = {
  [Science]: [ViewConst.LeagueTechnology, 'v1_btn_keji_png', 'league_tnoly_btn'],
  [Shop]: [ViewConst.LeagueShop, 'v1_btn_shangdian_png'],
  [Help]: [ViewConst.LeagueHelp, 'v1_btn_huzhu_png', 'league_help_btn'],
  [Welfare]: [ViewConst.LeagueWelfareView, 'v1_btn_fuli_png'],
  [Treasure]: [ViewConst.LeagueTreasureView, 'v1_btn_baozang_png', 'league_treasure_btn'],
  [Arena]: [ViewConst.LeagueArena, 'v1_btn_jingji_png', 'league_arean_btn'],
  [Builds]: [ViewConst.LeagueBuild, 'v1_btn_jianzhu_png'],
  [Active]: [ViewConst.LeagueActive, 'v1_btn_huoyue_png'],
};

/** The server renews the offer of treasures by itself when it is asked to. */
const automatic = 2;

/** The home of the player's alliance, from which everything leads on that members do together. */
export class LeagueView extends viewOf(LeagueViewSkin)<LeagueController> {
  private readonly buttons = new Map<LeagueButtonType, LeagueSysItem>();
  private warBtn!: LeagueSysItem;
  private readonly treasureTime = new Ticker(
    this,
    () => {
      const left = modelOf(ControllerConst.LeagueTreasure)?.getArcd() ?? 0;
      this.getSysButtonByType(Treasure)?.setLabel(left > 0 ? App.tr(5330, DateUtils.formatByType(left, 1)) : '');
    },
    () => this.refreshTreasures(),
  );

  protected override childrenCreated(): void {
    this.setResGp('release_leaguemain');
    this.fullDlg.setCloseNewGudie('league_close_btn');
    this.initButtons();
    this.noticeBtn.on('tap', () => {
      if (LeagueConfig.isHavePower(LeaguePower.power2)) App.ViewManager.open(ViewConst.LeagueChangeNotice);
      else say(5118);
    });
    this.memberBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueMember));
    this.logBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueLog));
    this.managerBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueManager));
  }

  private initButtons(): void {
    for (const type of LEAGUEBUTTONS) {
      if (!type) continue;
      const [view, picture, finger] = ways[type];
      this.buttons.set(type, this.addWay(new LeagueSysItem(type, picture, finger), view));
    }
    this.warBtn = this.addWay(new LeagueSysItem(0, 'v1_btn_zhanying_png'), ViewConst.leagueWar);
  }

  private addWay(way: LeagueSysItem, view: ViewId): LeagueSysItem {
    way.button.on('tap', () => App.ViewManager.open(view));
    return this.sysGp.add(assign(way, wayPlace(this.sysGp.children.length)));
  }

  getSysButtonByType = (type: LeagueButtonType): LeagueSysItem | undefined => this.buttons.get(type);

  override open(): void {
    super.open();
    this.updateButtons();
    this.updateViews();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyControllerFunc(ControllerConst.LeagueTreasure, LeagueTreasureConst.LOAD_TREASURE_LIST_REQ);
  }

  override updateByModel(model: BaseModel): void {
    if (model === modelOf(ControllerConst.LeagueTreasure)) this.startTreasureTime();
    this.updateButtons();
    this.updateViews();
  }

  // ---- what waits behind each way ----

  private updateButtons(): void {
    const { model } = this.controller;
    const { technologyData: science, helpData, arenaData } = model;
    const mark = (type: LeagueButtonType, count: number | boolean, text?: string) => {
      const way = this.getSysButtonByType(type);
      way?.setRedPoint(Number(count));
      if (text !== undefined) way?.setLabel(text);
    };
    if (science) mark(Science, science.getRedNum(), App.tr(5024, science.leftDonateTimes, science.donateLimit));
    mark(Shop, model.getShopRedNum());
    mark(Help, !!helpData?.isHasHelp());
    mark(Arena, arenaData?.getRedNum() ?? 0);
    mark(Builds, model.getIsBuildCanDo());
    mark(Active, model.getIsHaveCanGetRes(), App.tr(5331, model.getLeagueActLv()));
    mark(Treasure, model.getIsTreasureRed());
    mark(Welfare, model.getHasWelfare(), model.getHasWelfare() ? App.tr(5329) : '');
    this.warBtn.setRedPoint(model.oneWarRed + model.moreWarRed);
    this.managerBtn.dot = model.getManagerRedNum() > 0;
  }

  /** Before the record of a new alliance has come there is nothing to show. */
  private updateViews(): void {
    const { league } = this.controller.model;
    if (!league) return;
    this.card.show(league, App.tr(5023, formatCount(league.ct)));
    const canWrite = LeagueConfig.isHavePower(LeaguePower.power2);
    this.noticeBtn.visible = canWrite;
    // Who may write the notice sees where.
    this.notice.show(league.notice, canWrite ? App.tr(5083) : '');
  }

  // ---- treasures ----

  private startTreasureTime(): void {
    const left = modelOf(ControllerConst.LeagueTreasure)?.getArcd();
    if (left === undefined) return;
    this.treasureTime.start(new Countdown(left / 1000));
    if (left <= 0) this.refreshTreasures();
  }

  /** Asks for new treasures each second until they have come. The treasures' own screen asks for itself. */
  private refreshTreasures(): void {
    if (!App.ViewManager.isOpen(ViewConst.LeagueTreasureView))
      this.applyControllerFunc(ControllerConst.LeagueTreasure, LeagueTreasureConst.TREASURE_REFRESH_REQ, automatic);
    this.treasureTime.start(new Countdown(1));
  }
}
