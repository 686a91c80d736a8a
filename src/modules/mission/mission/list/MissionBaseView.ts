import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MissionController } from '../MissionController.ts';
import { MissionBaseSkin } from './MissionBaseSkin.ts';

/** Main and side tasks. */
export class MissionBaseView extends viewOf(MissionBaseSkin)<MissionController> {
  override *drawAhead(): Generator<void> {
    yield* this.taskList.fillAhead(this.rows);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.taskList.refreshList(this.rows);
  }

  private get rows() {
    return this.controller.model.getShowBaseMissions().map((row) => ('isTop' in row ? row : { task: row }));
  }
}
