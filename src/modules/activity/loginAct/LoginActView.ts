import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventListSkin } from '../activity/hub/eventListSkin.ts';
import { LoginActItem } from './LoginActItem.ts';

/** The page of the event: a gift for each day. */
export class LoginActView extends viewOf(eventListSkin(LoginActItem)) {
  protected override _resGroup = 'release_10021';

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = modelOf(ControllerConst.LoginAct)?.actData;
    if (!record) return;
    this.head.show(record);
    this.listGrp.refreshList(record.confs);
  }
}
