import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { isModelOf, modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AnswerConfig } from '#modules/activity/answer/AnswerConfig.ts';
import { HeroLimitBuyActConst } from '#modules/activity/heroLimitBuy/HeroLimitBuyActConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { removeLight, showLight } from '../bars/light.ts';
import { isEventModel } from '../bars/models.ts';
import { channelEntries } from './channelEntries.ts';
import { HomeUiSkin } from './HomeUiSkin.ts';
import type { IconItem } from './IconItem.ts';

/** Builders, prosperity and smaller entries, over the map of the city. Each entry into the city has a new one. */
export class HomeUIView extends viewOf(HomeUiSkin) {
  protected override childrenCreated(): void {
    this.guideYouPlayGrp.on('tap', () => App.ViewManager.open(ViewConst.GuideYouPlay));
    this.answer.on('tap', () => App.ViewManager.open(ViewConst.AnswerMain, ViewConst.CrossChat));
    for (const { part, open } of channelEntries) this.entry(part).on('tap', () => open());
  }

  private entry(part: string): IconItem {
    return this[part as 'answer'];
  }

  override open(): void {
    super.open();
    this.dealWithIOS();
    this.showPlayer();
    this.leftGroup.updateQueueByBuildModel();
    this.updatAnswerModel();
    this.limitBuyGrp.updateLimitBuy();
  }

  dealWithIOS(): void {
    this.prosperityGrp.visible = platform.enableFunc(FunctionID.FANG_RONG);
    this.leftGroup.visible = platform.enableFunc(FunctionID.BUILD_HAMMER);
  }

  private showPlayer(): void {
    this.prosperityGrp.refresh();
    this.guideYouPlayGrp.visible = GuideConfig.getGuideYouPlayIsShow();
    this.showEntries();
  }

  private showEntries(): void {
    for (const { part, isShown, red, shines, icon } of channelEntries) {
      const entry = this.entry(part);
      entry.visible = isShown();
      if (entry.visible && icon) entry.icon = icon();
      if (entry.visible && shines?.()) showLight(entry.lightGp, 72);
      else removeLight(entry.lightGp);
      entry.setRedPoint(entry.visible ? (red?.() ?? 0) : 0);
    }
  }

  /** The quiz of all lords. */
  updatAnswerModel(): void {
    const quiz = modelOf(ControllerConst.Answer);
    const state = AvatarUtil.getIsSysOpen(SystemId.quiz, false) ? (quiz?.s ?? 0) : 0;
    this.answer.visible = state >= 1 && state <= 3;
    if (!quiz || !this.answer.visible) return;
    this.answer.bgStr = state === 1 ? 'ui/medal-night' : 'ui/medal-gold';
    if (state === 1) this.answer.updateCd(quiz.getEndTime(), true);
    else this.answer.caption = App.tr(7108, quiz.qn, AnswerConfig.getInitValue('maxNum'));
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (isModelOf(model, 'Avatar')) this.showPlayer();
    else if (isModelOf(model, 'Build')) this.leftGroup.updateQueueByBuildModel();
    else if (isModelOf(model, 'Answer')) {
      if (notice !== ProtoType.ANSWER_ENTER_ROOM_RES) this.updatAnswerModel();
    } else if (isModelOf(model, 'HeroLimitBuyAct')) {
      if (notice === undefined || notice === HeroLimitBuyActConst.closeHeroLimitBuyActView)
        this.limitBuyGrp.updateLimitBuy();
      if (notice === undefined) this.limitBuyGrp.setRedPoint(1);
    } else if (isEventModel(model) || isModelOf(model, 'BindPhone')) this.showEntries();
  }
}
