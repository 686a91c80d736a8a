import { askPrice } from '#common/alerts/askPrice.ts';
import { fingerTapped } from '#common/guide.ts';
import { restIfMoved } from '#common/lists/restIfMoved.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { LeagueTreasureTab } from '#framework/ids/LeagueTreasureTab.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueTreasureConst } from './LeagueTreasureConst.ts';
import type { LeagueTreasureController } from './LeagueTreasureController.ts';
import { LeagueTreasureSkin } from './LeagueTreasureSkin.ts';
import { refreshCost } from './TreasureStat.ts';
import type { TreasureVo } from './TreasureVo.ts';

const { lists, mines, helps } = LeagueTreasureTab;
/** Refreshes: for free, for coins, and by the offer's own time. */
const [free, paid, automatic] = [0, 1, 2] as const;
/** So shortly before the offer changes by itself nobody should pay for it, in milliseconds. */
const soon = 30_000;
const unselected = -1;

const { TREASURE_LOAD_LIST_RES, TREASURE_DIG_RES, TREASURE_LOAD_MINE_RES, TREASURE_ASK_HELP_RES } = ProtoType;
const { TREASURE_LOAD_HELP_RES, TREASURE_HELP_RES, TREASURE_SPEEDUP_RES, TREASURE_REFRESH_RES } = ProtoType;
const { LOAD_LEAGUE_BASEMSG_RES, LOAD_LEAGUE_BASEMSG_PUSH } = ProtoType;

const isOneOf = (notice: Notice | undefined, ...notices: readonly Notice[]) => !!notice && notices.includes(notice);

/** Where members dig, ask for help, help each other, and take what they have found. */
export class LeagueTreasureView extends viewOf(LeagueTreasureSkin)<LeagueTreasureController> {
  private tab: LeagueTreasureTab | typeof unselected = unselected;
  private readonly freeDigTime = new Ticker(
    this,
    () => this.drawListTip(),
    () => this.showTreasureList(),
  );
  private readonly refreshTime = new Ticker(
    this,
    () => {
      this.refreshLb.text = App.tr(20018, DateUtils.formatByType(1000 * this.treasures.autoRefresh.left, 1));
    },
    () => this.refreshByItself(),
  );

  protected override childrenCreated(): void {
    this.setResGp('release_leaguetreasure');
    this.fullDlg.setCloseNewGudie('leaguetreasure_close_btn');
    this.refreshBtn.on('tap', this.refresh, this);
    this.tabList.onSelectHandler = (tab) => this.choose(tab as LeagueTreasureTab);
  }

  private get treasures() {
    return this.controller.model.getVo();
  }

  getCurSelectTab = (): LeagueTreasureTab | typeof unselected => this.tab;

  override open(tab: LeagueTreasureTab = lists): void {
    super.open();
    this.choose(tab);
    this.mark();
  }

  override close(): void {
    this.list.refreshList([]);
    this.freeDigTime.stop();
    this.refreshTime.stop();
    this.tab = unselected;
    super.close();
  }

  override dataReloaded(): void {
    const load = {
      [lists]: () => this.applyFunc(LeagueTreasureConst.LOAD_TREASURE_LIST_REQ),
      [mines]: () => this.applyFunc(LeagueTreasureConst.LOAD_TREASURE_MINE_REQ),
      [helps]: () => this.applyFunc(LeagueTreasureConst.LOAD_TREASURE_HELP_REQ, 1),
    };
    if (this.tab !== unselected) load[this.tab]();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (isOneOf(notice, TREASURE_LOAD_LIST_RES, TREASURE_DIG_RES, TREASURE_REFRESH_RES)) this.showTreasureList();
    else if (isOneOf(notice, TREASURE_LOAD_MINE_RES, TREASURE_ASK_HELP_RES)) this.showTreasureMine();
    else if (isOneOf(notice, TREASURE_LOAD_HELP_RES, TREASURE_HELP_RES, TREASURE_SPEEDUP_RES)) this.showTreasureHelp();
    else if (isOneOf(notice, LOAD_LEAGUE_BASEMSG_RES, LOAD_LEAGUE_BASEMSG_PUSH)) this.mark();
  }

  private mark(): void {
    const league = modelOf(ControllerConst.League);
    this.tabList.updateBtnRedPoint(mines, Number(league?.getHasMyTreasure()));
    this.tabList.updateBtnRedPoint(helps, Number(league?.getHasTreasureHelp()));
  }

  // ---- tabs ----

  private choose(tab: LeagueTreasureTab): void {
    if (tab === mines) fingerTapped('leaguetreasure_my_tab');
    if (tab === helps) fingerTapped('leaguetreasure_helplist_tab');
    if (tab === this.tab) return;
    this.tab = tab;
    this.showEmpty(undefined);
    this.tabList.openSeclect(tab);
    this.dataReloaded();
    this.fullDlg.setHelpJumpIndex(tab === helps ? ViewMapingIndex.LeagueTreasureHelp : ViewMapingIndex.LeagueTreasure);
  }

  // A reply may come when the player has gone on to another tab: the list of that one follows.

  showTreasureList(): void {
    const { list, freeDig, autoRefresh } = this.treasures;
    if (autoRefresh.left > 0) this.refreshTime.start(autoRefresh);
    // After a long sleep the time is over before it is shown.
    else this.refreshByItself();
    if (this.tab !== lists) return;
    this.show(lists, list);
    this.tipLb2.markup = App.tr(20003);
    this.drawListTip();
    this.freeDigTime.start(freeDig.left > 0 ? freeDig : undefined);
    this.drawRefresh();
  }

  showTreasureMine(): void {
    if (this.tab !== mines) return;
    this.show(mines, this.treasures.mine ?? []);
    this.tipLb1.markup = App.tr(20004);
    this.tipLb2.markup = App.tr(20005);
  }

  showTreasureHelp(): void {
    if (this.tab !== helps) return;
    const { help = [], askhelp, helpCount } = this.treasures;
    this.show(helps, [...help, ...askhelp]);
    this.tipLb1.text = App.tr(20006, helpCount);
    this.tipLb2.markup = App.tr(20007);
  }

  private show(type: LeagueTreasureTab, treasures: readonly TreasureVo[]): void {
    this.freeDigTime.stop();
    this.refreshGp.visible = type === lists;
    this.roomGp.bottom = type === lists ? 76 : 0;
    const before = this.list.listData.filter((row) => row.type === type);
    this.list.refreshList(treasures.map((tvo) => ({ tvo, type })));
    restIfMoved(this.list, before, this.list.listData, ({ tvo }) => tvo.tsid);
    this.list.scrollToTop();
    this.showEmpty(treasures.length === 0 ? type : undefined);
  }

  private showEmpty(tab: LeagueTreasureTab | undefined): void {
    this.roomGp.visible = tab === undefined;
    this.noOffers.visible = tab === lists;
    this.noOwn.visible = tab === mines;
    this.noCalls.visible = tab === helps;
  }

  private drawListTip(): void {
    const { digCount, freeDigCd } = this.treasures;
    this.tipLb1.text =
      App.tr(20001, digCount) + (freeDigCd > 0 ? App.tr(20002, DateUtils.formatByType(1000 * freeDigCd, 1)) : '');
  }

  // ---- new offers ----

  private drawRefresh(): void {
    const { treasures } = this;
    const isFree = treasures.freeRefresh > 0;
    this.refreshBtn.label = App.tr(isFree ? 20019 : 20020);
    this.refreshBtn.price = isFree ? undefined : { icon: 'icon/coin', amount: formatCount(refreshCost(treasures)) };
  }

  /** Asks for the new offer each second until a reply brings a new time. */
  private refreshByItself(): void {
    this.applyFunc(LeagueTreasureConst.TREASURE_REFRESH_REQ, automatic);
    this.refreshTime.start(new Countdown(1));
  }

  private refresh(): void {
    const { treasures } = this;
    if (treasures.getArcd() <= soon) {
      say(20021);
      return;
    }
    if (treasures.freeRefresh > 0) {
      this.applyFunc(LeagueTreasureConst.TREASURE_REFRESH_REQ, free);
      return;
    }
    // By the time he can dig again others have taken the place of what he would pay for.
    if (treasures.digCount <= 0) {
      say(20032);
      return;
    }
    const price = () => ({ k: ItemIds.COIN, v: refreshCost(this.treasures) });
    askPrice(price, 20022, () => this.applyFunc(LeagueTreasureConst.TREASURE_REFRESH_REQ, paid));
  }
}
