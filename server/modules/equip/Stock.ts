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
