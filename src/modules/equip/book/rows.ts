/** A row of `book_base`. */
export interface BookRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly quality: number;
  /** The kind of troops, and the position in its row, from 1. */
  readonly arms: number;
  readonly position: number;
  /** The item that is its piece, and how many of them make it. */
  readonly pieceid: number;
  readonly piece: number;
  /** Multiplies the silver that strengthening costs. */
  readonly strengcoe: number;
  /** "201,1;202,2": attributes, each with 1 for a plain value or another number for a share. */
  readonly attrtypes: string;
  /** For each of them, between ";": how it is written (`AttrType`), and its first value. */
  readonly show: string | number;
  readonly initvalue: string | number;
  readonly splitdrop: string;
}

/** A row of `book_slot`: a kind of troops. */
export interface BookSlotRow {
  readonly type: number;
  /** The lord level that opens each position, between ";". */
  readonly levels: string | number;
  readonly name: string;
  readonly picture: string;
  readonly icon: string;
}

/** A row of `book_strprob`: silver (`qua`) and chance (`quart`) for reaching that level, by quality. */
export type BookLevelRow = Readonly<Partial<Record<`qua${number}` | `quart${number}`, number | string>>>;

/** A row of `book_reform`: the items for reaching that reform level, by quality. */
export type BookReformRow = Readonly<Partial<Record<`requireditem${number}`, string>>>;

export type BookSetting =
  'slotNum' | 'bookNum' | 'universalPiece' | 'addRatio' | 'valueRatio' | 'percentRatio' | 'bingliShow';
