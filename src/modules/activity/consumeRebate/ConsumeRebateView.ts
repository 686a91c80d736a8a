import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { ConsumeRebateItem } from './ConsumeRebateItem.ts';

const model = () => modelOf(ControllerConst.ConsumeRebate);

export class ConsumeRebateView extends eventListPage(
  ConsumeRebateItem,
  () => model()?.actData,
  () => model()?.getConfs() ?? [],
) {
  protected override _resGroup = 'release_10013';
}
