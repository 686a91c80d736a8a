import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Book', Form>;
type OfBook = FunctionId<(uid: string) => void>;

/** Functions of the module `Book`. */
export const BookConst = {
  BOOK_LOAD_REQ: 1 as FunctionId<() => void>,
  /** `type` is the book's kind of troops. */
  BOOK_EQUIP_REQ: 3 as FunctionId<(body: { type: number; uid: string }) => void>,
  BOOK_UNLOAD_REQ: 5 as OfBook,
  BOOK_COMPOSE_REQ: 7 as FunctionId<(book: number) => ServerRequest>,
  BOOK_ALL_COMPOSE_REQ: 9 as FunctionId<() => ServerRequest>,
  /** `num`: how many aid items are spent on the try. */
  BOOK_STRENGTH_REQ: 11 as FunctionId<(body: { uid: string; num: number }) => void>,
  BOOK_REMOULD_REQ: 13 as OfBook,
  BOOK_SHARE_REQ: 15 as FunctionId<(uid: string, channel: number) => void>,
} as const;

/** The kinds of troops. Screens count them from 0: a "kind index" is one less. */
export const BookArmy = { Infantry: 1, Sowar: 2, Archer: 3, Adviser: 4 } as const;
export type BookArmy = (typeof BookArmy)[keyof typeof BookArmy];
export const bookArmies: readonly BookArmy[] = Object.values(BookArmy);

/** Tabs of the storage. */
export const BookCategory = { BookStop: 1, BookPiece: 2 } as const;
export type BookCategory = (typeof BookCategory)[keyof typeof BookCategory];

/** What the popup of a book offers: to equip it, take it off, compose it, replace it, or only a look. */
export const BookBtnType = { up: 1, down: 2, piece: 3, change: 4, show: 5 } as const;
export type BookBtnType = (typeof BookBtnType)[keyof typeof BookBtnType];

/** The item that raises the chance of a strengthening. */
export const aidItem = 30016;
