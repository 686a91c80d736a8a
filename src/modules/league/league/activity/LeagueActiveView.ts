import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueActResView } from './LeagueActResView.ts';
import { LeagueActTaskView } from './LeagueActTaskView.ts';

const { LeagueActive, LeagueActTask, LeagueActRes } = ViewConst;

const LeagueActiveSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(5295) },
    group('contentGp', whole),
    buttonList('tabList', { names: [tr(5100), tr(5101)], views: [LeagueActTask, LeagueActRes] }),
  ),
);

/** What keeps the alliance busy, and what all have gathered for the common pool. */
export class LeagueActiveView extends viewOf(LeagueActiveSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.setResGp('release_leagueact');
    App.ViewManager.registerSub(LeagueActive, LeagueActTask, { LeagueActTaskView }, this.contentGp);
    App.ViewManager.registerSub(LeagueActive, LeagueActRes, { LeagueActResView }, this.contentGp);
  }

  override open(tab: ViewId = LeagueActTask): void {
    super.open();
    this.tabList.openSeclectView(tab);
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.updateByModel();
  }

  override updateByModel(): void {
    this.tabList.updateBtnRedPoint(LeagueActRes, Number(this.controller.model.getIsHaveCanGetRes()));
  }
}
