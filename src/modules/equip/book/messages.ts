export interface BookFigures {
  /** In the order of the template's attributes. */
  att: { id: number; val: number }[];
  /** Score. */
  sc: number;
}

/** A book that somebody owns. */
export interface BookRecord extends BookFigures {
  uid: string;
  /** Its row in `book_base`. */
  tid: number;
  /** How often it was strengthened, and reformed. */
  lv: number;
  re: number;
  /** 1 while it is equipped. */
  eq: number;
  /** After one more strengthening, and one more reform; absent at the top. */
  sp?: BookFigures & { lv: number };
  rp?: BookFigures & { re: number };
}

/** The uids of the books that a kind of troops has equipped. */
export type EquippedList = { v: string }[];

/** The keys of the equipped lists in the load, from infantry to advisers. */
export type EquippedLists = Partial<Record<'in' | 'so' | 'ar' | 'sc', EquippedList>>;

interface Shelf {
  /** The kind of troops whose books have changed. */
  ty: number;
  /** What that kind has equipped now. */
  up: EquippedList;
}

interface Attempt {
  /** 1: it has succeeded, and `up` is the book as it is now. */
  suc: number;
  up?: BookRecord;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BOOK_LOAD_REQ: Empty;
    /** `bs`: all books. */
    BOOK_LOAD_RES: EquippedLists & { bs?: BookRecord[] };
    BOOK_EQUIP_REQ: { type: number; uid: string };
    BOOK_EQUIP_RES: Shelf;
    BOOK_UNLOAD_REQ: { uid: string };
    BOOK_UNLOAD_RES: Shelf;
    BOOK_COMPOSE_REQ: { id: number };
    /** `nb`: the new books. */
    BOOK_COMPOSE_RES: { nb?: BookRecord[] };
    BOOK_ALL_COMPOSE_REQ: Empty;
    BOOK_ALL_COMPOSE_RES: { nb?: BookRecord[]; ob?: Reward[] };
    /** `num`: aid items. */
    BOOK_STRENGTH_REQ: { uid: string; num: number };
    BOOK_STRENGTH_RES: Attempt;
    BOOK_REMOULD_REQ: { uid: string };
    BOOK_REMOULD_RES: Attempt;
    BOOK_SHARE_REQ: { uid: string; channel: number };
    BOOK_SHARE_RES: Empty;
    BOOK_SLOT_OPEN_PUSH: Empty;
  }
}
