import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueActResView } from './LeagueActResView.ts';
import { LeagueActTaskView } from './LeagueActTaskView.ts';

const { LeagueActive, LeagueActTask, LeagueActRes } = ViewConst;

const LeagueActiveSkin = tabbedPage({
  silk: 'camp',
  title: tr(5295),
  names: [tr(5100), tr(5101)],
  views: [LeagueActTask, LeagueActRes],
  leastHeight: 0,
});

/** What keeps the alliance busy, and what all have gathered for the common pool. */
export class LeagueActiveView extends viewOf(LeagueActiveSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.setResGp('release_leagueact');
    App.ViewManager.registerSub(LeagueActive, LeagueActTask, { LeagueActTaskView }, this.pageGp);
    App.ViewManager.registerSub(LeagueActive, LeagueActRes, { LeagueActResView }, this.pageGp);
  }

  override open(tab: ViewId = LeagueActTask): void {
    super.open();
    this.tabs.openSeclectView(tab);
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.updateByModel();
  }

  override updateByModel(): void {
    this.tabs.updateBtnRedPoint(LeagueActRes, Number(this.controller.model.getIsHaveCanGetRes()));
  }
}
