import type { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { TalentType } from '#framework/ids/TalentType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { activePage, openPageTab, showPageTabs } from './pageTabs.ts';
import { TalentListViewSkin } from './TalentListViewSkin.ts';
import { TalentOp } from './TalentPage.ts';
import type { TalentSkill } from './TalentSkillRow.ts';

/** Where the list ends on a page that is active, and above the footer of one that rests. */
const ends = { active: 62, rests: 138 } as const;

/** Talents that are used as skills: what they do, and whether they rest. */
export class TalentListView extends viewOf(TalentListViewSkin)<AvatarController> {
  private get lists(): readonly (readonly [kind: TalentType, list: RowGroup<TalentSkill>])[] {
    return [
      [TalentType.WAR, this.warSkills],
      [TalentType.DEVELOP, this.growthSkills],
      [TalentType.SUPPORT, this.supportSkills],
    ];
  }

  protected override childrenCreated(): void {
    this.pageTabs.onSelectHandler = (page) => {
      if (openPageTab(this.pageTabs, page)) this.refresh();
    };
    this.activeBtn.on('tap', this.activate, this);
  }

  override open(): void {
    super.open();
    this.pageTabs.openSeclect(activePage(this.controller));
    this.skillScroller.jumpTo(0, 0);
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  /** Brings a skill into view. */
  onTalentItemChange(talent: number): void {
    for (const [, list] of this.lists) {
      const index = list.items.findIndex((skill) => skill.talent.talentid === talent);
      if (index >= 0) this.skillScroller.jumpTo(0, list.y + index * 110);
    }
  }

  private refresh(): void {
    const page = this.pageTabs.getCurView();
    const { model } = this.controller;
    const isActive = model.getIsPageActivitedByIdx(page);
    showPageTabs(this.pageTabs);
    const skills = model.getTalentSkills(page).map((skill): TalentSkill => ({ ...skill, page, isActive }));
    for (const [kind, list] of this.lists) list.data = skills.filter(({ talent }) => talent.type === kind);
    this.restFoot.visible = !isActive;
    this.skillScroller.bottom = isActive ? ends.active : ends.rests;
  }

  private activate(): void {
    const page = this.pageTabs.getCurView();
    const confirm = () => this.applyFunc(AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_REQ, page);
    App.ViewManager.open(ViewConst.ResetTalentPagView, confirm, this, TalentOp.ACTIVITE, page);
  }
}
