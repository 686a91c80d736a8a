import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MazeController } from '../MazeController.ts';
import { MazeSubRewardSkin } from './MazeSubRewardSkin.ts';

/** Rewards for chapters. */
export class MazeStageRewardView extends viewOf(MazeSubRewardSkin)<MazeController> {
  override open(): void {
    super.open();
    this.updateViews();
  }

  /** Only this push tells what was taken. */
  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.MAZE_UP_PUSH) this.updateViews();
  }

  private updateViews(): void {
    const { model } = this.controller;
    this.passLabel.text = App.tr(6016, model.pass ?? 0);
    this.list.refreshList(model.getStageList());
  }
}
