import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { SaleItem } from './SaleItem.ts';

const record = () => modelOf(ControllerConst.Sale)?.actData;

export class SaleMianView extends eventListPage(SaleItem, record, (shop) => shop.getSaleInfo(), { hasPurses: true }) {
  protected override _resGroup = 'release_10007';
}
