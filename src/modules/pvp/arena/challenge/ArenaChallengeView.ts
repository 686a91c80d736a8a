import { paidIn } from '#common/alerts/costType.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameInText } from '#common/items/nameInText.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { formatOwnPlace } from '#common/text/places.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';
import { ArenaChallengeSkin } from './ArenaChallengeSkin.ts';
import { challengesToBuy, nothingToBuy } from './challengesToBuy.ts';

/** As many as the server offers at once. */
const opponents = 6;
const arenaPass = 30083;
const rulesOfArena = 54;

/** Where the player stands, and whom he can challenge. */
export class ArenaChallengeView extends viewOf(ArenaChallengeSkin)<ArenaController> {
  private readonly wait = new Ticker(this, (left) => {
    this.cdLb.visible = left > 0;
    this.cdLb.text = App.tr(10473, DateUtils.formatByType(1000 * left, 3));
  });

  protected override childrenCreated(): void {
    this.reportBtn.on('tap', () => App.ViewManager.open(ViewConst.ArenaReportView));
    this.addBtn.on('tap', this.getMore, this);
    this.refreshBtn.on('tap', this.refresh, this);
    this.arrayBtn.on('tap', this.setLineUp, this);
    this.rulesBtn.on('tap', () => App.ViewManager.open(ViewConst.RulesView, TipsConfig.getHelpContent(rulesOfArena)));
  }

  private get model() {
    return this.controller.model;
  }

  override *drawAhead(): Generator<void> {
    yield* this.showList.makeRowsAhead(opponents);
  }

  override open(): void {
    super.open();
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (lord) this.headIcon.update(lord.icon, lord.wig, 1, false, lord.v);
    this.dataReloaded();
    this.draw();
  }

  override dataReloaded(): void {
    this.applyFunc(ArenaConst.ARENA_LOAD_ARENAVIEW_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    this.draw(notice === ProtoType.ARENA_LOAD_ARENAVIEW_RES || notice === ProtoType.ARENA_RESET_SHOWINFO_RES);
  }

  private draw(isNew = false): void {
    const { model } = this;
    this.rankLb.text = formatOwnPlace(model.r);
    this.luckyImg.visible = model.getIsInLuckys(model.r);
    this.scoreLb.text = App.tr(10483, formatCount(model.itg));
    this.powerLb.text = App.tr(10422, formatStock(model.tsc));
    this.timesLb.text = App.tr(10420, model.c, ArenaConfig.getFightInitCount());
    this.reportBtn.dot = model.getNewFightReportNum();
    this.arrayBtn.setRedPoint(Number(model.getHasHigherScore()));
    this.wait.start(new Countdown(model.getLeftTime()));
    const { id, c } = ArenaConfig.getRefreshCost();
    const isFree = model.getIsHadFreeRefresh();
    this.refreshBtn.price = isFree ? undefined : { icon: ItemConfig.getItemIcon(id) ?? '', amount: App.tr(10490, c) };
    this.showList.refreshList(
      model.shows.map((show) => ({ show, isLucky: model.getIsInLuckys(show.rank), bAction: isNew })),
    );
  }

  // ---- taps ----

  /** A pass brings a challenge; who has none buys it, as often as his VIP level allows. */
  private getMore(): void {
    if (getItemCount(arenaPass) > 0) App.ViewManager.open(ViewConst.ItemUseView, arenaPass);
    else if (challengesToBuy().left <= 0) say(nothingToBuy());
    else App.ViewManager.open(ViewConst.BuyArenaChallengeTime);
  }

  private refresh(): void {
    const handler = () => this.applyFunc(ArenaConst.ARENA_RESET_SHOWINFO_REQ);
    if (this.model.getIsHadFreeRefresh()) {
      handler();
      return;
    }
    const { id, c: cost } = ArenaConfig.getRefreshCost();
    const content = App.tr(10424, formatCount(cost), nameInText(id));
    const lord = controllerOf(ControllerConst.Avatar);
    lord?.openCostTip({ content, isShowCheckBox: true, cost, ...paidIn(id), handler });
  }

  private setLineUp(): void {
    const battle = { battleType: EmbattleType.ARENAEMBATTLE, arenaData: { myba: this.model.getArenaArray() } };
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, battle);
  }
}
