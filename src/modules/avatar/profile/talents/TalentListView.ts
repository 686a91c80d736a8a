import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { TalentType } from '#framework/ids/TalentType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { openPageTab, showPageTabs } from './pageTabs.ts';
import { TalentListViewSkin } from './TalentListViewSkin.ts';
import { TalentOp, TalentPage } from './TalentPage.ts';
import type { TalentSkill } from './TalentRender.ts';
import { useSkill } from './useSkill.ts';

const gilt = '#ffe9ae';

/** Talents that are used as skills: what they do, and whether they rest. */
export class TalentListView extends viewOf(TalentListViewSkin)<AvatarController> {
  private talent: number | undefined;

  private get lists() {
    return [
      [TalentType.WAR, this.warSkills],
      [TalentType.DEVELOP, this.growthSkills],
      [TalentType.SUPPORT, this.supportSkills],
    ] as const;
  }

  protected override childrenCreated(): void {
    this.pageTabs.onSelectHandler = (page) => {
      if (openPageTab(this.pageTabs, page)) this.refresh();
    };
    for (const [, list] of this.lists) {
      list.on('itemTap', ({ item }) => this.onTalentItemChange((item as TalentSkill).talent.talentid));
    }
    this.useBtn.on('tap', this.act, this);
  }

  override open(): void {
    super.open();
    this.talent = AvatarConfig.getDefTalentId();
    this.pageTabs.openSeclect(this.controller.model.getCurTalentPage()?.pIdx ?? TalentPage.FIRST);
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  /** Selects a skill. */
  onTalentItemChange(talent: number): void {
    if (talent === this.talent) return;
    this.talent = talent;
    this.refresh();
  }

  private get page(): number {
    return this.pageTabs.getCurView();
  }

  private get isActive(): boolean {
    return this.controller.model.getIsPageActivitedByIdx(this.page);
  }

  private get level(): number {
    return this.talent === undefined ? 0 : this.controller.model.getTalentStatus(this.talent, this.page).level;
  }

  private refresh(): void {
    showPageTabs(this.pageTabs);
    const skills = this.controller.model.getTalentSkills(this.page, this.talent);
    for (const [kind, list] of this.lists) list.data = skills.filter(({ talent }) => talent.type === kind);
    this.showChosen();
  }

  private showChosen(): void {
    const { isActive, level, talent = 0 } = this;
    const { name = '', desc = '' } = AvatarConfig.getTalentShowById(talent) ?? {};
    this.descLb.textFlow = [{ text: name + App.tr('：'), colour: gilt }, { text: desc }];
    this.descLb.visible = isActive;
    this.tipLb.text = App.tr(10233);
    this.tipLb.visible = !isActive;
    const canUse = isActive && level > 0;
    assign(this.useBtn, {
      colour: canUse ? 'gold' : 'jade',
      label: App.tr(canUse ? 10236 : isActive ? 10235 : 10234),
      enabled: !(canUse && this.controller.model.getIsTalentSkillInCd(talent)),
    });
  }

  /** Uses the skill, or leads to where it is learned, or to the price of the page. */
  private act(): void {
    const { page } = this;
    const skill = AvatarConfig.getTalentShowById(this.talent ?? 0);
    if (!skill) return;
    if (!this.isActive) {
      const confirm = () => this.applyFunc(AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_REQ, page);
      App.ViewManager.open(ViewConst.ResetTalentPagView, confirm, this, TalentOp.ACTIVITE, page);
    } else if (this.level > 0) useSkill(this.controller, skill);
    else App.ViewManager.open(ViewConst.AvatarTalentView, page, skill.type);
  }
}
