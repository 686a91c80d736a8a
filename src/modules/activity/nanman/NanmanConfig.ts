import { str2kv1 } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import { type RankBand, rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import { HuntTables } from '../hunts/HuntTables.ts';

interface ShopRow {
  readonly id: number;
  /** What is sold, and for what: "30001:1". */
  readonly shopnum: string;
  readonly cost: string;
  readonly limittime: number;
}

export interface NanmanGood {
  readonly shopId: number;
  readonly itemId: number;
  readonly num: number;
  readonly costId: number;
  readonly money: number;
  /** How often it can be bought. */
  readonly limintTime: number;
}

/** The tables of the hunt for the southern tribes. */
class NanmanTables extends HuntTables<'tribes'> {
  private shop: Rows<ShopRow> = {};
  /** What the places of the lords' ranking bring; `pointRankAwards` has those of the alliances. */
  persRankAwards: readonly RankBand[] = [];

  override initConfig(tables: Tables): void {
    super.initConfig(tables);
    this.shop = rowsOf(tables, 'tribes_shop');
    this.persRankAwards = rankBandsOf(this.getInitValue('persRankAwards'));
  }

  /** In the order of the table. */
  getNanmanShopListById(ids: readonly number[]): NanmanGood[] {
    const offered = Object.values(this.shop).filter(({ id }) => ids.includes(Number(id)));
    return offered.map(({ id, shopnum, cost, limittime }) => {
      const [item, price] = [str2kv1(shopnum), str2kv1(cost)];
      const [goods, costs] = [
        { itemId: item.k, num: item.v },
        { costId: price.k, money: price.v },
      ];
      return { shopId: Number(id), ...goods, ...costs, limintTime: Number(limittime) };
    });
  }
}

export const NanmanConfig = new NanmanTables('tribes');
