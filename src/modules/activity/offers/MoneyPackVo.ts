import { productOf } from '#modules/avatar/profile/recharge/products.ts';
import { type GiftPackRow, GiftPackVo } from './GiftPackVo.ts';

export interface MoneyPackRow extends GiftPackRow {
  readonly orgprice: number;
  /** Its product for each channel: "0:31;2:231". */
  readonly pid: string;
}

/** A pack for money. The server chooses its row. */
export abstract class MoneyPackVo<Row extends MoneyPackRow> extends GiftPackVo<Row> {
  /** The product that sells it on this channel. */
  getPidByTaskId(): number {
    return productOf(this.getPalaceGiftData()?.pid);
  }
}
