/*
 * Shows the packs that the shop's record returns from `getSaleInfo`, each in a `PayStoreItem`, as
 * a page of the events.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { PayStoreItem } from './PayStoreItem.ts';

const record = () => modelOf(ControllerConst.PayStoreAct)?.actData;

export class PayStoreMainView extends eventListPage(PayStoreItem, record, (shop) => shop.getSaleInfo()) {
  protected override _resGroup = 'release_10007';
}
