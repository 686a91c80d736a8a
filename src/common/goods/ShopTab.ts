import { assign } from '#engine/assign.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { BaseController } from '#framework/BaseController.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { offersPage } from './OffersPage.ts';
import type { Amount, Offer } from './offers.ts';

const ShopTabSkin = skin({ width: '100%', height: '100%' }, offersPage('page', whole));

/**
 * The shop in the hub of a mode:
 *
 *     export class ArenaShopView extends ShopTab<ArenaController> {
 *       protected readonly row = ArenaShopItem;
 *       protected readonly currency = ResourceConst.ARENACOIN;
 *       protected offers = () => this.controller.model.getShopGoods();
 *       protected price = () => ArenaConfig.getArenaShopRefreshCost(this.controller.model.rfn);
 *       protected refresh = () => this.applyFunc(ArenaConst.ARENA_REFRESH_SHOP_REQ);
 *     }
 */
export abstract class ShopTab<Controller extends BaseController> extends viewOf(ShopTabSkin)<Controller> {
  /** Sells one good. */
  protected abstract readonly row: RowClass<Offer>;
  /** What most goods cost. */
  protected abstract readonly currency: number;
  protected abstract offers(): readonly Offer[];
  /** What other goods cost now. */
  protected abstract price(): Amount;
  protected abstract refresh(): void;

  protected override childrenCreated(): void {
    const { row, currency } = this;
    assign(this.page, { row, currency, price: () => this.price(), onRefresh: () => this.refresh() });
  }

  override open(): void {
    super.open();
    this.draw();
  }

  override updateByModel(model: BaseModel): void {
    if (model === this.controller.model) this.draw();
    else this.page.balancesChanged();
  }

  private draw(): void {
    this.page.show(this.offers());
  }
}
