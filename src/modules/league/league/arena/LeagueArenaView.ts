import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueArenaResultView } from './LeagueArenaResultView.ts';
import { LeagueArenaTeamView } from './LeagueArenaTeamView.ts';

const { LeagueArena, LeagueArenaTeam, LeagueArenaResult } = ViewConst;

const LeagueArenaMainSkin = tabbedPage({
  silk: 'war',
  title: tr(5292),
  help: ViewMapingIndex.LeagueArean,
  names: [tr(5047), tr(5048)],
  views: [LeagueArenaTeam, LeagueArenaResult],
  leastHeight: 0,
});

/** Where members of one alliance fight each other. */
export class LeagueArenaView extends viewOf(LeagueArenaMainSkin)<LeagueController> {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(LeagueArena, LeagueArenaTeam, { LeagueArenaTeamView }, this.pageGp);
    App.ViewManager.registerSub(LeagueArena, LeagueArenaResult, { LeagueArenaResultView }, this.pageGp);
    this.dlg.setCloseNewGudie('leaguearean_close_btn');
  }

  /** With `leadsBack` 1 the back button leads to the alliance's home. */
  override open(tab: ViewId = LeagueArenaTeam, leadsBack = 0): void {
    super.open();
    const back = () => {
      App.ViewManager.open(ViewConst.LeagueView);
      App.ViewManager.closeView(this);
    };
    this.dlg.setBackHandler(leadsBack === 1 ? back : null);
    this.tabs.openSeclectView(tab);
    this.updateByModel();
  }

  override updateByModel(): void {
    this.tabs.updateBtnRedPoint(LeagueArenaResult, this.controller.model.arenaData?.getRedNum() ?? 0);
  }
}
