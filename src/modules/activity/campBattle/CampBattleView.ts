import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { CampRankView } from './CampRankView.ts';
import { CampRewardView } from './CampRewardView.ts';
import { CampScoreInfoView } from './CampScoreInfoView.ts';
import { CampTaskView } from './CampTaskView.ts';
import { JoinCampView } from './JoinCampView.ts';

const {
  CampBattleView: page,
  JoinCampView: join,
  CampTaskView: goals,
  CampScoreInfoView: score,
  CampRankView: ranks,
  CampRewardView: prizes,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CampBattleView]: CampBattleView;
    [ViewConst.JoinCampView]: JoinCampView;
    [ViewConst.CampTaskView]: CampTaskView;
    [ViewConst.CampScoreInfoView]: CampScoreInfoView;
    [ViewConst.CampRankView]: CampRankView;
    [ViewConst.CampRewardView]: CampRewardView;
  }
}

const model = () => modelOf(ControllerConst.CampBattle);
const isInCamp = () => (model()?.actData?.camp ?? 0) > 0;

/** The page of the event. Once the lord's alliance has a camp, its first tab holds goals in place of the choice. */
export class CampBattleView extends eventTabsPage(
  [tr(20700), tr(20701), tr(1742), tr(1756)],
  [join, score, ranks, prizes],
  model,
) {
  protected override _resGroup = 'release_10062';

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, join, { JoinCampView }, this.pageGp);
    App.ViewManager.registerSub(page, goals, { CampTaskView }, this.pageGp);
    App.ViewManager.registerSub(page, score, { CampScoreInfoView }, this.pageGp);
    App.ViewManager.registerSub(page, ranks, { CampRankView }, this.pageGp);
    App.ViewManager.registerSub(page, prizes, { CampRewardView }, this.pageGp);
  }

  private get first(): number {
    return isInCamp() ? goals : join;
  }

  override open(tab?: number): void {
    this.fitTabs();
    super.open(tab ?? this.first);
  }

  /** False if the first tab is the right one already. */
  private fitTabs(): boolean {
    if (this.tabs.views[0] === this.first) return false;
    this.tabs.release();
    this.tabs.names = [App.tr(isInCamp() ? 20695 : 20700), ...this.tabs.names.slice(1)];
    this.tabs.views = [this.first, score, ranks, prizes];
    return true;
  }

  override updateByModel(): void {
    super.updateByModel();
    if (this.fitTabs()) this.showTab(this.first);
    if (isInCamp()) this.tabs.updateBtnRedPoint(goals, model()?.taskNum ?? 0);
  }
}
