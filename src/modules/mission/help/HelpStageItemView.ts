import type { HelpPage } from '#common/tips/TipsConfig.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { HelpItemSkin } from './HelpItemSkin.ts';

/** One entry of the help: a title, under which a tap unfolds its text. */
export class HelpStageItemView extends withSkin(Component, HelpItemSkin) {
  /** Called when a tap has unfolded the text. */
  onUnfold: (() => void) | undefined;

  protected override childrenCreated(): void {
    this.titleBtn.on('tap', () => {
      this.unfold(!this.textGrp.visible);
      if (this.textGrp.visible) this.onUnfold?.();
    });
  }

  /** An entry that `isAlone` shows its text without a title. */
  updateData({ desc, content }: HelpPage, isAlone: boolean, isUnfolded: boolean): void {
    this.titleLb.markup = App.tr(7543, desc);
    this.textLb.markup = content;
    this.titleBtn.visible = !isAlone;
    this.textGrp.padding = [isAlone ? 18 : 0, 20, 18, 20];
    this.unfold(isAlone || isUnfolded);
  }

  private unfold(isUnfolded: boolean): void {
    this.textGrp.visible = isUnfolded;
    this.groundImg.source = isUnfolded ? 'ui/panel-chosen' : 'ui/panel-light';
    this.arrowImg.rotation = isUnfolded ? 90 : 0;
  }
}
