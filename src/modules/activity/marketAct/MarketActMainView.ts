import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { MarketActItem } from './MarketActItem.ts';

const record = () => modelOf(ControllerConst.MarketAct)?.actData;

export class MarketActMainView extends eventListPage(MarketActItem, record, (shop) => shop.getSaleInfo(), {
  hasPurses: true,
}) {
  protected override _resGroup = 'release_10007';
}
