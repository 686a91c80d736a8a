import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueWelfareConst } from './LeagueWelfareConst.ts';
import type { LeagueWelfareController } from './LeagueWelfareController.ts';
import { LeagueWelfareSkin, LeagueWelfareTab } from './LeagueWelfareSkin.ts';
import { WelfareItemListView } from './WelfareItemListView.ts';

/** A fuller stock scrolls. */
const mostHeight = 600;
const mostBeforeKeeper = 300;

/** What the alliance holds for its members, and what it has achieved. */
export class LeagueWelfareView extends viewOf(LeagueWelfareSkin)<LeagueWelfareController> {
  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.choose(tab as LeagueWelfareTab);
    this.recordBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueAllotDetailView));
  }

  override open(): void {
    super.open();
    this.choose(LeagueWelfareTab.award);
  }

  override dataReloaded(): void {
    const { LEAGUE_REWARD_LOAD_REQ, LEAGUE_HONOR_LOAD_REQ } = LeagueWelfareConst;
    this.applyFunc(this.isStock ? LEAGUE_REWARD_LOAD_REQ : LEAGUE_HONOR_LOAD_REQ);
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    const { LEAGUE_REWARD_LOAD_RES, LEAGUE_HONOR_LOAD_RES, LEAGUE_REWARD_ALLOC_PUSH } = ProtoType;
    // The bag tells which thing has its details shown.
    const isStock = model !== this.controller.model || notice === LEAGUE_REWARD_LOAD_RES;
    if (this.isStock && (isStock || notice === LEAGUE_REWARD_ALLOC_PUSH)) this.drawStock();
    else if (!this.isStock && notice === LEAGUE_HONOR_LOAD_RES) this.drawHonours();
  }

  private get isStock(): boolean {
    return this.tabList.getCurView() === LeagueWelfareTab.award;
  }

  private choose(tab: LeagueWelfareTab): void {
    this.tabList.openSeclect(tab);
    this.awardGp.visible = this.isStock;
    this.honours.visible = !this.isStock;
    this.noStock.visible = false;
    this.noHonours.visible = false;
    this.dataReloaded();
  }

  private drawStock(): void {
    const { model } = this.controller;
    if (!model.isStockKnown) return;
    const stock = model.getVo().items.filter(({ num }) => num > 0);
    this.noStock.visible = stock.length === 0;
    this.stock.updateData(stock.map(WelfareItemListView.entryOf));
    // As high as the things in it, and what is told of one of them.
    this.shelfGp.height = Math.min(mostHeight, this.stock.contGroup.height + 32);
    this.shelfGp.visible = stock.length > 0;
    // The keeper stands behind it as long as there is room for him.
    assign(this.keeperImg, { visible: this.shelfGp.height < mostBeforeKeeper, bottom: this.shelfGp.height - 20 });
    this.tipLb.text = App.tr(20118);
  }

  private drawHonours(): void {
    const { honors } = this.controller.model.getVo();
    this.noHonours.visible = honors.length === 0;
    this.honours.refreshList(honors);
  }
}
