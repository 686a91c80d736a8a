import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { WarController } from './war/War.ts';

const LeagueHegemonySkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { silk: 'war' },
    group('pageGp', whole),
    buttonList('tabList', { names: [tr(5415), tr(5417), tr(5418), tr(5419)] }),
  ),
);

/** The screen of a war: sign-up, battles, rankings and rewards. */
export class LeagueHegemonyView extends viewOf(LeagueHegemonySkin)<WarController> {
  protected override childrenCreated(): void {
    const { fullDlg, tabList, pageGp } = this;
    const { screen, title, help, pages } = this.controller.war;
    this.setResGp('release_leaguehegemony');
    fullDlg.title = App.tr(title);
    if (help) fullDlg.setHelpJumpIndex(help);
    tabList.views = pages.map(([id]) => id);
    for (const [id, view] of pages) App.ViewManager.registerSub<ViewId>(screen, id, view, pageGp);
  }

  override open(page: ViewId = this.controller.war.pages[0][0], tab?: ViewId): void {
    super.open();
    this.dataReloaded();
    this.tabList.openSeclectView(page, ...(tab ? [tab] : []));
  }

  /** The server only tells of the war while it knows that somebody looks. */
  override dataReloaded(): void {
    const { ask } = this.controller.war;
    this.applyFunc(ask.load);
    this.applyFunc(ask.window, 1);
  }

  override close(): void {
    this.applyFunc(this.controller.war.ask.window, 0);
    super.close();
  }

  override updateByModel(): void {
    const { war, model } = this.controller;
    const [[sign], [battles], , [rewards]] = war.pages;
    const [own, ofAlliance] = war.dots();
    this.tabList.updateBtnRedPoint(sign, 0);
    this.tabList.updateBtnRedPoint(battles, model.getIsBattling());
    this.tabList.updateBtnRedPoint(rewards, own + ofAlliance);
  }
}
