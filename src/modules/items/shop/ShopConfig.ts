import { str2kv1, toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { GoodKind } from '#framework/ids/GoodKind.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { ShopQuickBuy } from './ShopConst.ts';

/** What all shops tell of their goods. A price is an item and an amount, "2:50". */
export interface GoodRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly item: number;
  /** How much of it comes with each purchase. */
  readonly num: number;
  readonly cost: string;
}

/** A row of `shop_shareshop`. */
export interface SharedGoodRow extends GoodRow {
  /** The lowest and the highest level of lords who may buy it, "1,100". */
  readonly level: string;
}

/** A row of `shop_base`. */
export interface BaseGoodRow extends SharedGoodRow {
  readonly kind: GoodKind;
}

/** A row of `shop_ranshop`. */
interface TimeGoodRow extends GoodRow {
  readonly kind: GoodKind;
  /** What is left of the price, 0.5 for half of it. */
  readonly discount: number;
}

/** A row of `shop_quickpurchase`. */
export interface QuickRow {
  readonly type: ShopQuickBuy;
  readonly title: string;
  /** The item for which the player has come. */
  readonly top: number;
  /** Id in `shop_base`. */
  readonly item: number;
}

/** A ware of the normal shop. */
interface ShopGoodVo extends BaseGoodRow {
  /** The price. */
  readonly consum: { readonly id: number; readonly c: number };
  readonly lowLv: number;
  readonly topLv: number;
}

function goodOf(row: BaseGoodRow): ShopGoodVo {
  const { k, v } = str2kv1(row.cost);
  const [lowLv = 0, topLv = 0] = toNumbers(row.level);
  return { ...row, consum: { id: k, c: v }, lowLv, topLv };
}

/** What the shops sell. */
export class ShopConfig {
  static init: Settings<'shop_init'> = {};
  static base: Rows<BaseGoodRow> = {};
  static ranshop: Rows<TimeGoodRow> = {};
  static honorshop: Rows<GoodRow> = {};
  static shareshop: Rows<SharedGoodRow> = {};
  private static quick: readonly QuickRow[] = [];
  private static goods: readonly ShopGoodVo[] = [];

  static initConfig(tables: Tables): void {
    ShopConfig.init = settingsOf(tables, 'shop_init');
    ShopConfig.base = rowsOf(tables, 'shop_base');
    ShopConfig.ranshop = rowsOf(tables, 'shop_ranshop');
    ShopConfig.honorshop = rowsOf(tables, 'shop_honorshop');
    ShopConfig.shareshop = rowsOf(tables, 'shop_shareshop');
    ShopConfig.quick = Object.values(rowsOf<QuickRow, 'shop_quickpurchase'>(tables, 'shop_quickpurchase'));
    ShopConfig.goods = Object.values(ShopConfig.base).map(goodOf);
  }

  static getInitValue = (key: Setting<'shop_init'>): string | undefined => ShopConfig.init[key]?.value;
  static getBase = (id: number): BaseGoodRow | undefined => ShopConfig.base[id];
  static getRanShop = (id: number): TimeGoodRow | undefined => ShopConfig.ranshop[id];
  static getHonorShop = (id: number): GoodRow | undefined => ShopConfig.honorshop[id];

  static getBaseGoods = (kind: GoodKind): ShopGoodVo[] => ShopConfig.goods.filter((good) => good.kind === kind);
  static getBasGoodById = (id: number): ShopGoodVo | undefined => ShopConfig.goods.find((good) => good.id === id);

  /** The good that sells an item; the last one if there are several. */
  static getBasGoodByItem = (item: number): ShopGoodVo | undefined =>
    ShopConfig.goods.findLast((good) => good.item === item);

  static getQuickPurchaseByType = (type: ShopQuickBuy): QuickRow[] =>
    ShopConfig.quick.filter((row) => row.type === type);

  /** How often each good of the timed shop can be bought. */
  static getTimeGoodNum = (): number => Number(ShopConfig.getInitValue('ranshopTimes'));

  /** How much of a normal good can be bought at once. */
  static getNorGoodMaxNum = (): number => Number(ShopConfig.getInitValue('buyMax'));

  /** Prices of the refreshes of the timed shop, one after the other. */
  static getRefreshParam = (): readonly number[] => toNumbers(ShopConfig.getInitValue('ranCost'));
}
