import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { TotalRechargeItem } from './TotalRechargeItem.ts';

const record = () => modelOf(ControllerConst.TotalRecharge)?.actData;

export class TotalRechargeView extends eventListPage(TotalRechargeItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10016';
}
