import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { buttonList, leadButton } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SocialSearchItem } from './rows/SocialSearchItem.ts';
import { SocialTab } from './SocialConst.ts';
import type { SocialController } from './SocialController.ts';

const { FRIEND, ENEMY } = SocialTab;

const SocialSearchViewSkin = chooseWindow(
  {
    title: tr(12078),
    row: SocialSearchItem,
    scene: 'friends',
    hint: '',
    line: tr(12179),
    head: 66,
    lead: [leadButton('friendsBtn', { label: tr(21358), to: ViewMapingIndex.FriendView })],
  },
  buttonList('tabList', {
    tabType: TabType.SECTAB,
    names: [tr(12078), tr(12116)],
    views: [FRIEND, ENEMY],
    at: [34, 62, 524, 52],
  }),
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
    const isOfEnemies = tab === ENEMY;
    this.hintLb.text = App.tr(isOfEnemies ? 12184 : 12178);
    this.lineLb.text = App.tr(isOfEnemies ? 12185 : 12179);
    // Nobody looks for enemies.
    if (isOfEnemies) this.friendsBtn.visible = false;
    else this.friendsBtn.showIfOpen();
    showChoices(this, isOfEnemies ? model.getEnemyList() : model.getFriendList());
    this.list.setScrollV(this.places.get(tab) ?? 0);
  }
}
