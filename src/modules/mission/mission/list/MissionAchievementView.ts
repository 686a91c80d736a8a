import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MissionController } from '../MissionController.ts';
import { MissionBaseSkin } from './MissionBaseSkin.ts';
import { entriesOf } from './MissionItemRender.ts';

/** The next achievement of each kind. */
export class MissionAchievementView extends viewOf(MissionBaseSkin)<MissionController> {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.taskList.refreshList(entriesOf(this.controller.model.getAchiMissions(), 'achieve_one_btn'));
  }
}
