import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { SysCityWarActivityAwardView } from './SysCityWarActivityAwardView.ts';
import { SysCityWarActivityIntroduceView } from './SysCityWarActivityIntroduceView.ts';
import { SysCityWarActivityRankView } from './SysCityWarActivityRankView.ts';
import { SysCityWarActivityReportView } from './SysCityWarActivityReportView.ts';

const {
  SysCityWarActivityIntroduce: introduce,
  SysCityWarActivityReport: reports,
  SysCityWarActivityRank: ranks,
  SysCityWarActivityAward: awards,
} = ViewConst;

const SysCityWarActivityViewSkin = tabbedPage({
  silk: 'gate',
  title: tr(3417),
  names: [tr(21400), tr(3432), tr(3433), tr(3434)],
  views: [introduce, reports, ranks, awards],
  leastHeight: 0,
});

/** The war for the system cities: its cities, reports, ranks and rewards, on one page each. */
export class SysCityWarActivityView extends viewOf(SysCityWarActivityViewSkin)<WorldController> {
  protected override _resGroup = 'release_citywar';

  protected override childrenCreated(): void {
    const [{ ViewManager }, holder, pages] = [App, ViewConst.SysCityWarActivity, this.pageGp] as const;
    ViewManager.registerSub(holder, introduce, { SysCityWarActivityIntroduceView }, pages);
    ViewManager.registerSub(holder, reports, { SysCityWarActivityReportView }, pages);
    ViewManager.registerSub(holder, ranks, { SysCityWarActivityRankView }, pages);
    ViewManager.registerSub(holder, awards, { SysCityWarActivityAwardView }, pages);
  }

  /** What follows the page is handed on to it. */
  override open(page: number = introduce, ...args: unknown[]): void {
    super.open();
    this.tabs.openSeclectView(page, ...args);
    this.controller.model.setCwoHasOpen();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(awards, Number(model.getIsCanPersonalRankAward() || model.getIsCanLeagueRankAward()));
  }
}
