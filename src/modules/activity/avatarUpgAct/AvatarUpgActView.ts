import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventListSkin } from '../activity/hub/eventListSkin.ts';
import { AvatarUpgActItem } from './AvatarUpgActItem.ts';

/** The page of the event: a reward for each of some levels. */
export class AvatarUpgActView extends viewOf(eventListSkin(AvatarUpgActItem)) {
  protected override _resGroup = 'release_10025';

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = modelOf(ControllerConst.AvatarUpgAct)?.actData;
    if (!record) return;
    this.head.show(record);
    this.listGrp.refreshList(record.confs);
  }
}
