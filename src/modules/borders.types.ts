import { rowsOf } from '#common/cells/tables.ts';
import { commonList } from '#common/lists/nodes.ts';
import { assign } from '#engine/assign.ts';
import { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Complete } from '#framework/kit/Complete.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventController } from './activity/activity/eventController.ts';
import { SaleConst } from './activity/sale/SaleConst.ts';
import { SaleModel } from './activity/sale/SaleModel.ts';
import { AvatarConst } from './avatar/profile/AvatarConst.ts';
import { ShopConst } from './items/shop/ShopConst.ts';
import { ShopController } from './items/shop/ShopController.ts';
import { LeagueConfig } from './league/league/LeagueConfig.ts';

/** Mistakes at the borders between modules. Nothing runs this: the type check fails as soon as one of them compiles. */
export function mistakes(tables: Tables): void {
  // @ts-expect-error: a misspelt method of another module's model
  modelOf(ControllerConst.Avatar)?.getLevl();
  // @ts-expect-error: a wrong argument for another module's function
  App.ControllerManager.applyFunc(ControllerConst.Shop, ShopConst.SHOP_BUY_REQ, 'good', 1);
  // @ts-expect-error: another module's function
  App.ControllerManager.applyFunc(ControllerConst.Pack, ShopConst.SHOP_BUY_REQ, 1, 1);
  // @ts-expect-error: a function id of an event that does nothing
  eventController(SaleModel, SaleConst, () => ({}));
  // @ts-expect-error: a controller under another module's id
  App.ControllerManager.register(ControllerConst.Pack, new ShopController());
  // @ts-expect-error: a function id as a notice
  modelOf(ControllerConst.Avatar)?.notify(AvatarConst.AVATAR_LOAD_REQ);
  // @ts-expect-error: a wrong argument for a view
  App.ViewManager.open(ViewConst.ShopMain, 'honour');
  // @ts-expect-error: a part that the view's layout lacks
  App.ViewManager.getOpenView(ViewConst.ShopMain)?.buyBtn.destroy();
  // @ts-expect-error: an entry that the list's row can't show
  App.ViewManager.getOpenView(ViewConst.ShopMain)?.goodList.refreshList([{ id: 1 }]);
  // @ts-expect-error: a misspelt property of a part
  assign(new Label(), { visibel: false });
  // @ts-expect-error: a layout that does not exist
  viewOf('ShopMianSkin');
  // @ts-expect-error: a row that is none
  commonList('goods', { row: ShopController });
  // @ts-expect-error: a table that does not exist
  rowsOf(tables, 'shop_bsae');
  // @ts-expect-error: a column that the table lacks
  rowsOf<{ readonly quallity: number }, 'league_treasure'>(tables, 'league_treasure');
  // @ts-expect-error: a setting that does not exist
  LeagueConfig.getInitValue('goldDigg');
  // @ts-expect-error: a module that the list of all modules lacks
  true satisfies Complete<typeof ControllerConst, typeof ControllerConst.Shop>;
}

export class MistakenProxy extends BaseProxy<ShopController> {
  // @ts-expect-error: a wrong key in a request's body
  buy = () => this.request('SHOP_BUY_REQ', { id: 1, num: 1 });
  // @ts-expect-error: a key that the reply lacks
  refresh = () => this.request('SHOP_TIME_REFRESH_REQ', {}, ({ reward }) => reward);
}
