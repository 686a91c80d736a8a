import { BtnTabIconType } from '#common/tabs/TabRecord.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { TalentType } from '#framework/ids/TalentType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarTalentSkin } from './AvatarTalentSkin.ts';
import { activePage, openPageTab, showPageTabs } from './pageTabs.ts';
import type { TalentRowData } from './TalentGroupView.ts';
import { TalentOp } from './TalentPage.ts';

const kinds = [
  [TalentType.WAR, 10304, BtnTabIconType.WAR],
  [TalentType.DEVELOP, 10305, BtnTabIconType.ECONOMY],
  [TalentType.SUPPORT, 10306, BtnTabIconType.SUP],
] as const;

/** The trees of talents: three on each page. */
export class AvatarTalentView extends viewOf(AvatarTalentSkin)<AvatarController> {
  protected override childrenCreated(): void {
    this.dlg.setCloseNewGudie('talentskill_close_btn');
    for (const [kind, , icon] of kinds) this.kindTabs.updateBtnIcon(kind, icon);
    this.pageTabs.onSelectHandler = (page) => {
      if (openPageTab(this.pageTabs, page)) this.show(true);
    };
    this.kindTabs.onSelectHandler = (kind) => {
      if (kind === this.kindTabs.getCurView()) return;
      this.kindTabs.openSeclect(kind);
      this.showTree(true);
    };
    this.resetBtn.on('tap', this.reset, this);
    this.activeBtn.on('tap', this.activate, this);
  }

  override open(page = activePage(this.controller), kind: number = TalentType.WAR): void {
    super.open();
    this.pageTabs.openSeclect(page);
    this.kindTabs.openSeclect(kind);
    this.show(true);
  }

  override updateByModel(): void {
    this.show(false);
  }

  private get page(): number {
    return this.pageTabs.getCurView();
  }

  private show(scrolls: boolean): void {
    const { model } = this.controller;
    showPageTabs(this.pageTabs);
    for (const [kind, text] of kinds) {
      this.kindTabs.updateBtnName(kind, `${App.tr(text)}${model.getTalentPoint(this.page, kind)}`);
    }
    const isActive = model.getIsPageActivitedByIdx(this.page);
    const spent = model.getTalentPoint(this.page);
    const left = model.getTotalTalentPoint() - spent;
    assign(this.activeBtn, { label: App.tr(isActive ? 10364 : 10363), grey: isActive, enabled: !isActive });
    this.resetBtn.grey = spent <= 0;
    const hasHint = isActive && left > 0;
    this.hintLb.visible = hasHint;
    assign(this.pointsLb, {
      text: App.tr(10334, left),
      ...(hasHint ? { top: 12, height: 32 } : { top: 12, height: 60 }),
    });
    this.showTree(scrolls);
  }

  /** When it scrolls, the view begins above the deepest row with a talent that is open. */
  private showTree(scrolls: boolean): void {
    const { page: idx } = this;
    const rows = AvatarConfig.getTalentTreeByKind(this.kindTabs.getCurView());
    this.tree.refreshList(rows.map((list, at): TalentRowData => ({ list, nxt: rows[at + 1]?.length ?? 0, idx })));
    if (!scrolls) return;
    const { model } = this.controller;
    const deepest = rows.findLastIndex((row) => row.some(({ talentid }) => model.getIsTalentUnlocked(talentid, idx)));
    this.tree.scrollerFinish();
    this.tree.itemList.scrollToIndex(Math.max(0, deepest - 1));
  }

  private reset(): void {
    const confirm = () => {
      if (this.controller.model.getTalentPoint(this.page) <= 0) say(10362);
      else this.applyFunc(AvatarConst.AVATAR_RESET_TALENTPAGE_REQ, this.page);
    };
    App.ViewManager.open(ViewConst.ResetTalentPagView, confirm, this, TalentOp.RESET);
  }

  private activate(): void {
    const { page } = this;
    const confirm = () => this.applyFunc(AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_REQ, page);
    App.ViewManager.open(ViewConst.ResetTalentPagView, confirm, this, TalentOp.ACTIVITE, page);
  }
}
