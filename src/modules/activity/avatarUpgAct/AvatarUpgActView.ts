import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { AvatarUpgActItem } from './AvatarUpgActItem.ts';

const record = () => modelOf(ControllerConst.AvatarUpgAct)?.actData;

/** The page of the event: a reward for each of some levels. */
export class AvatarUpgActView extends eventListPage(AvatarUpgActItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10025';
}
