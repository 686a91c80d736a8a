import { commonList } from '#common/lists/nodes.ts';
import { buttonList, leadButton } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueArenaResultItemView } from './LeagueArenaResultItemView.ts';

const [ofAlliance, own] = [0, 1];

const LeagueArenaResultSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('tabList', { tabType: TabType.SECTAB, names: [tr(5049), tr(5050)], at: [38, 178, 564, 52] }),
  group(
    'titlesGp',
    { at: [38, 240, 564, 36] },
    frame('ui/heading'),
    label({ at: [40, 0, 180, 34], look: 'b', text: tr(5290) }),
    label({ at: [222, 0, 120, 34], look: 'c s muted', text: tr(5301) }),
    label({ at: [344, 0, 200, 34], look: 'r b', text: tr(5291) }),
  ),
  commonList('list', { row: LeagueArenaResultItemView, gap: 10, ...between(284, 0) }),
  emptyNote(
    'noneGp',
    { scene: 'reports', title: tr(5370), line: tr(5371) },
    leadButton('challengeBtn', { label: tr(5289) }),
  ),
);

/** How the fights in the arena have ended: those of all members, and the player's own. */
export class LeagueArenaResultView extends viewOf(LeagueArenaResultSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.choose(tab);
    this.challengeBtn.on('tap', () =>
      App.ViewManager.getOpenView(ViewConst.LeagueArena)?.tabs.openSeclectView(ViewConst.LeagueArenaTeam),
    );
  }

  private get arena() {
    return this.controller.model.arenaData;
  }

  override open(): void {
    super.open();
    this.choose(ofAlliance);
  }

  override dataReloaded(): void {
    this.fill();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.LEAGUE_LOAD_REPORT_RES) this.fill();
    this.mark();
  }

  private choose(tab: number): void {
    this.tabList.openSeclect(tab);
    this.fill();
    this.list.scrollToTop();
    if (tab === own) this.arena?.setAllAreRead();
    this.mark();
  }

  private fill(): void {
    const fights =
      this.tabList.getCurView() === own ? this.arena?.getPersonalResultList() : this.arena?.getLeagueResultList();
    this.list.refreshList([...(fights ?? [])]);
    this.titlesGp.visible = !!fights?.length;
    this.noneGp.visible = !fights?.length;
  }

  private mark(): void {
    this.tabList.updateBtnRedPoint(own, this.arena?.getRedNum() ?? 0);
  }
}
