/*
 * Lists the top-up gifts, one `RechargeAwardItem` for each goal of the model, with an empty list
 * while there is no model.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { RechargeAwardItem } from './RechargeAwardItem.ts';

const model = () => modelOf(ControllerConst.RechargeRebate);

export class RechargeRebateView extends eventListPage(
  RechargeAwardItem,
  () => model()?.actData,
  () => model()?.goals ?? [],
) {
  protected override _resGroup = 'release_10014';
}
