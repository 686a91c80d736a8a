import type { ItemBatchUse } from '#framework/ids/ItemBatchUse.ts';
import type { PackCategory } from '#framework/ids/PackCategory.ts';

/** What the rows of all kinds of things have in common. */
export interface ThingRow {
  readonly id: number;
  readonly name: string;
  readonly icon?: string;
  /** 1 to 7. */
  readonly quality?: number;
  readonly desc?: string;
  readonly type?: number;
}

/** A row of `item_base`. */
export interface ItemRow extends ThingRow {
  /** For resources: how much of an army's load one of it takes. */
  readonly load?: number;
  /** A short text on the icon, such as "1h". */
  readonly signicon?: string;
  readonly category?: PackCategory;
  /** 1: listed in the bag, and marked while it is new. */
  readonly isshow?: number;
  readonly sequence?: number;
  /** A value of `PackEff`. */
  readonly effecttype?: number;
  /** Its meaning depends on `effecttype`. */
  readonly param?: number | string;
  readonly batchuse?: ItemBatchUse;
  /** 1: there is a button to use it. */
  readonly canuse?: number;
  /** The screen to which the button leads. */
  readonly uiid?: number;
  /** Price of one, in coins. */
  readonly price?: number;
  /** Where to get it. */
  readonly linked?: string;
  readonly get?: string;
  /** The screen that opens when it is missing. */
  readonly jumpid?: number;
  /** What is in the box. */
  readonly dropid?: number;
  /** What comes of taking it apart: pairs or a drop. */
  readonly splitdrop?: number | string;
  readonly buffid?: number;
  /** How the box tells what is in it. */
  readonly roll?: number;
}

/** A row of `item_resource`. */
export interface ResourceRow extends ThingRow {
  /** What one unit weighs on a march. */
  readonly load?: number;
}

/** A row of `item_buffitem`: an effect and the items that bring it. */
export interface BuffItemRow extends ThingRow {
  /** `GainTabType` */
  readonly type: number;
  /** With ";". */
  readonly itemid: number | string;
  /** The resource of which more is produced, -1 for all five. */
  readonly buffid?: number;
  readonly buffid2?: number;
}
