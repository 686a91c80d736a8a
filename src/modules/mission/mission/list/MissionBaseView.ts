import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MissionController } from '../MissionController.ts';
import { MissionBaseSkin } from './MissionBaseSkin.ts';

/** Main and side tasks. */
export class MissionBaseView extends viewOf(MissionBaseSkin)<MissionController> {
  override *drawAhead(): Generator<void> {
    this.updateByModel();
    this.taskList.refreshDataSource();
    yield;
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const rows = this.controller.model.getShowBaseMissions();
    this.taskList.refreshList(rows.map((row) => ('isTop' in row ? row : { task: row })));
  }
}
