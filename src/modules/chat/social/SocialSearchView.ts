import { commonList } from '#common/lists/nodes.ts';
import { buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SocialSearchItem } from './rows/SocialSearchItem.ts';
import { SocialTab } from './SocialConst.ts';
import type { SocialController } from './SocialController.ts';

const { FRIEND, ENEMY } = SocialTab;

const SocialSearchViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(12078), dlgHeight: 700 },
    buttonList('tabList', {
      tabType: TabType.SECTAB,
      names: [tr(12078), tr(12116)],
      views: [FRIEND, ENEMY],
      at: [34, 62, 524, 52],
    }),
    commonList('list', { row: SocialSearchItem, gap: 7, at: [34, 128, 524, 516] }),
  ),
);

/** Picks the name of a friend or an enemy for the dialog that searches for a lord. */
export class SocialSearchView extends viewOf(SocialSearchViewSkin)<SocialController> {
  /** How far each tab was scrolled. */
  private readonly places = new Map<number, number>();

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => {
      this.places.set(this.tabList.getCurView(), this.list.getScrollV());
      this.showTab(tab);
    };
  }

  override open(): void {
    super.open();
    this.showTab(FRIEND);
  }

  private showTab(tab: number): void {
    const { model } = this.controller;
    this.tabList.openSeclect(tab);
    this.list.refreshList(tab === ENEMY ? model.getEnemyList() : model.getFriendList());
    this.list.setScrollV(this.places.get(tab) ?? 0);
  }
}
