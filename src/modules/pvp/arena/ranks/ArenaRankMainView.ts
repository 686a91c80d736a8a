import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { subTabs } from '../../shared/subTabs.ts';
import type { ArenaController } from '../ArenaController.ts';
import { ArenaLuckyRankView } from './ArenaLuckyRankView.ts';
import { ArenaRankView } from './ArenaRankView.ts';

const { ArenaRankMain, ArenaRankView: ranking, ArenaLuckyRankView: luckyPlaces } = ViewConst;

/** The ranking, and today's lucky places. */
export class ArenaRankMainView extends viewOf(
  subTabs([tr(10407), tr(10408)], [ranking, luckyPlaces]),
)<ArenaController> {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(ArenaRankMain, ranking, { ArenaRankView }, this.contentGroup);
    App.ViewManager.registerSub(ArenaRankMain, luckyPlaces, { ArenaLuckyRankView }, this.contentGroup);
  }

  override open(tab: ViewId = ranking): void {
    super.open();
    this.tabList.openSeclectView(tab);
  }
}
