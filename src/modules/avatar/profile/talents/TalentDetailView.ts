import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { fingerAt } from '#common/guide.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { TalentShowRow } from '../config/rows.ts';
import { bonusesOf } from './bonus.ts';
import { TalentDetailSkin } from './TalentDetailSkin.ts';

/** A talent that has to be learned first: whether it has the level. */
const conditionColours = { met: '0x5ab31e', unmet: '0xb03737' } as const;

/** One talent on one page, where it is raised, or used if it is a skill. */
export class TalentDetailView extends viewOf(TalentDetailSkin)<AvatarController> {
  private talent = 0;
  private page = 0;

  protected override childrenCreated(): void {
    fingerAt(this.levelUpBtn, 'talent_lvup_btn');
    this.dlg.setCloseNewGudie('talent_close_btn');
    this.levelUpBtn.on('tap', () => this.raise(false));
    this.fullBtn.on('tap', () => this.raise(true));
    this.useBtn.on('tap', this.use, this);
  }

  override open({ talentid, pagIdx }: { readonly talentid: number; readonly pagIdx: number }): void {
    super.open();
    this.talent = talentid;
    this.page = pagIdx;
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private get pointsLeft(): number {
    const { model } = this.controller;
    return model.getTotalTalentPoint() - model.getTalentPoint(this.page);
  }

  // ---- what is shown ----

  private refresh(): void {
    const row = AvatarConfig.getTalentShowById(this.talent);
    if (!row) return;
    const status = this.controller.model.getTalentStatus(this.talent, this.page);
    const { level, unlock } = status;
    const canRise = unlock && level < row.maxlv;
    this.talentIcon.setData(row, status);
    if (noteLevel(this, `${this.page} ${this.talent}`, level)) lightUp(this.talentIcon.iconSlot);
    this.nameLb.text = row.name;
    assign(this.levelBar, { maximum: row.maxlv, value: level, label: `${level}/${row.maxlv}` });
    this.levelGrp.visible = canRise;
    this.levelLb.text = App.tr(5308, level);
    this.nextLb.text = App.tr(5308, level + 1);
    this.pointsLb.text = App.tr(10336, this.pointsLeft);
    this.unlockLb.textFlow = StringUtils.formatTextFlow(this.conditions(level + 1));
    this.unlockGrp.visible = !unlock;
    this.showEffect(row, level, unlock);
    const isUsed = !!row.parm && level > 0;
    this.useBtn.visible = isUsed;
    for (const button of [this.levelUpBtn, this.fullBtn]) assign(button, { visible: !isUsed, enabled: canRise });
    fitWindow(this.dlg, this.midGrp);
  }

  private showEffect({ parm, desc = '', maxlv }: TalentShowRow, level: number, unlock: boolean): void {
    const { current, increase } = bonusesOf(this.talent, level);
    this.descLb.text = parm ? desc : `${desc}+${current}%`;
    this.effectLb.visible = !parm && unlock;
    this.levelBar.visible = this.effectLb.visible;
    this.effectLb.textFlow = StringUtils.formatTextFlow(level >= maxlv ? App.tr(10291) : App.tr(10359, increase));
  }

  private conditions(level: number): string {
    const { model } = this.controller;
    return model
      .getTalentSkillUnlockConditions(this.talent, level)
      .map(([needed, neededLevel]) => {
        const isMet = model.getTalentLv(needed, this.page) >= neededLevel;
        const name = AvatarConfig.getTalentShowById(needed)?.name ?? '';
        return `${App.tr(10299, conditionColours[isMet ? 'met' : 'unmet'], name, neededLevel)}  `;
      })
      .join('');
  }

  // ---- taps ----

  /** Why the talent can't be raised now. */
  private get refusal(): number | undefined {
    const { model } = this.controller;
    const next = AvatarConfig.getTalentData(this.talent, model.getTalentStatus(this.talent, this.page).level + 1);
    if (!model.getIsPageActivitedByIdx(this.page)) return 10233;
    return next && next.numcost > this.pointsLeft ? 10361 : undefined;
  }

  private raise(isFull: boolean): void {
    const { refusal } = this;
    if (refusal) say(refusal);
    else this.applyFunc(AvatarConst.AVATAR_UPGRADE_TALENT_REQ, this.page, this.talent, isFull);
  }

  private use(): void {
    const { ViewManager } = App;
    ViewManager.open(ViewConst.TalentListView);
    this.applyFunc(AvatarConst.onTalentItemChange, this.talent);
    ViewManager.close(ViewConst.AvatarMain);
    ViewManager.close(ViewConst.AvatarTalentView);
    ViewManager.closeView(this);
  }
}
