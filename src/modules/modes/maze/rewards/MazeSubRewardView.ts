import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MazeController } from '../MazeController.ts';
import { MazeSubRewardSkin } from './MazeSubRewardSkin.ts';

const rewardsHelp = 28;

/** Rewards for places in the ranking of the last period. */
export class MazeSubRewardView extends viewOf(MazeSubRewardSkin)<MazeController> {
  protected override childrenCreated(): void {
    this.currentState = 'places';
    this.tipsLabel.markup = TipsConfig.getHelpContent(rewardsHelp) ?? '';
  }

  override open(): void {
    super.open();
    this.updateViews();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.MAZE_UP_PUSH) this.updateViews();
  }

  private updateViews(): void {
    const { model } = this.controller;
    this.passLabel.text = model.lr > 0 ? App.tr(6019, model.lr) : App.tr(6038, App.tr(6035));
    this.lasrPassLabel.text = App.tr(6020, model.lmc);
    this.list.refreshList(model.getRankList());
  }
}
