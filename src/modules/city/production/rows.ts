export interface ProductRow {
  readonly id: number;
  readonly itemid: number;
  /** Seconds for one. */
  readonly time: number;
  /** Level of the workshop from which it is made. */
  readonly needlv: number;
  readonly needitem: string;
}

export interface WareRow {
  readonly id: number;
  /** `ProShopCategroy` */
  readonly type: number;
  /** "40031:1" */
  readonly shopnum: string;
  readonly cost: string;
}

export type WorkshopSetting = 'timeSpeed' | 'ranCost' | 'splitReturn' | 'splitReturnBook' | 'levels' | 'produceMax';
