import type { ItemUpdate } from '#modules/items/bag/messages.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';
import type { Holding } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';

/** A lord's pieces of one kind of gear, by their uids. */
export class Stock<Piece extends { readonly u: string }> {
  readonly #pieces = new Map<string, Piece>();
  readonly #letter: string;
  #made = 0;

  /** Uids begin with the letter: the client tells them from ids of items by that. */
  constructor(letter: string) {
    this.#letter = letter;
  }

  get all(): Piece[] {
    return [...this.#pieces.values()];
  }

  add(piece: Omit<Piece, 'u'>): Piece {
    const made = { ...piece, u: `${this.#letter}${++this.#made}` } as Piece;
    this.#pieces.set(made.u, made);
    return made;
  }

  /** Refuses if it is gone. */
  get(uid: string): Piece {
    return this.#pieces.get(uid) ?? refuse(Reason.unknown);
  }

  remove(uid: string): void {
    this.#pieces.delete(uid);
  }
}

type PieceKey = 'ue' | 'uar' | 'uai';

/** Ids of which each one gained is a piece by itself: `add` makes it, and the client is told of it under that key. */
export const piecesOf = <Key extends PieceKey>(
  ids: Holding['ids'],
  table: TableName,
  key: Key,
  add: (lord: Lord, id: number) => NonNullable<ItemUpdate[Key]>[number],
): Holding => ({
  ids,
  gain(lord, id, amount) {
    if (!lord.tables.row(table, id)) return;
    lord.change(key, Array.from({ length: amount }, () => add(lord, id)) as NonNullable<ItemUpdate[Key]>);
  },
});
