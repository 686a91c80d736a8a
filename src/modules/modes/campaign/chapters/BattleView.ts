import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BattleConfig } from '../BattleConfig.ts';
import { BattleConst } from '../BattleConst.ts';
import type { BattleController } from '../BattleController.ts';
import { BattleViewSkin } from './BattleViewSkin.ts';

const { NORMAL, ELITE, TRIAL } = ChapterKind;
const tabs = {
  [NORMAL]: { name: 1516, system: SystemId.campaign },
  [ELITE]: { name: 1517, system: SystemId.eliteChapters },
  [TRIAL]: { name: 1581, system: SystemId.trialChapters },
} as const;

/** The chapters of the campaign, one kind at a time. */
export class BattleView extends viewOf(BattleViewSkin)<BattleController> {
  protected override childrenCreated(): void {
    this.setResGp('release_battle');
    this.topBtnGp.onSelectHandler = (kind) => this.changeChapterKind(kind as ChapterKind);
  }

  override *drawAhead(): Generator<void> {
    this.nameTabs();
    this.draw();
    this.chaptersGp.refreshDataSource();
    yield;
  }

  override open(kind?: ChapterKind): void {
    super.open();
    this.nameTabs();
    if (kind) this.changeChapterKind(kind);
    this.draw();
    this.chaptersGp.scrollToTop();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    this.draw();
    if (notice === BattleConst.changeChapterKind) this.chaptersGp.scrollToTop();
  }

  /** Gives the kind if it is open to the player. */
  changeChapterKind(kind: ChapterKind): ChapterKind | undefined {
    if (!tabs[kind] || !AvatarUtil.getIsSysOpen(tabs[kind].system)) return undefined;
    this.controller.model.selectChapterKind = kind;
    return kind;
  }

  private nameTabs(): void {
    const kinds = Number(BattleConfig.getInitValue('hardShow')) === 1 ? [NORMAL, ELITE, TRIAL] : [NORMAL, ELITE];
    this.topBtnGp.views = kinds;
    this.topBtnGp.names = kinds.map((each) => App.tr(tabs[each].name));
  }

  private draw(): void {
    const { model } = this.controller;
    this.chaptersGp.refreshList(model.getCurChapterList());
    this.topBtnGp.updateBtnRedPoint(ELITE, model.getNewOpenedNum());
    this.topBtnGp.openSeclect(model.selectChapterKind);
  }
}
