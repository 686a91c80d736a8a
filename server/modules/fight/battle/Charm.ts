import type { Field } from './Field.ts';
import type { Fighter } from './Fighter.ts';

/** What makes one attack better than others. */
export interface Edge {
  /** A share of damage on top. */
  readonly more?: (target: Fighter) => number;
  /** Nobody dodges it. */
  readonly isSure?: boolean;
  readonly isCritical?: boolean;
}

/** A skill of a relic or of wings in one battle: what it does at which moment. Its bearer stands, unless it says otherwise. */
export interface Charm {
  readonly begins?: (field: Field, bearer: Fighter) => void;
  /** His attack is about to strike. */
  readonly attacks?: (field: Field, bearer: Fighter) => Edge | undefined;
  /** His attack has struck. */
  readonly hits?: (field: Field, bearer: Fighter, target: Fighter, damage: number) => void;
  /** An attack is about to strike him: who is struck instead. */
  readonly misleads?: (field: Field, bearer: Fighter, by: Fighter) => Fighter | undefined;
  /** He was hurt, perhaps to death. */
  readonly hurt?: (field: Field, bearer: Fighter, by: Fighter, damage: number) => void;
  /** He has more or fewer troops than before. */
  readonly counts?: (field: Field, bearer: Fighter) => void;
  /** Somebody has fallen and stays down. */
  readonly falls?: (field: Field, bearer: Fighter, fallen: Fighter, by: Fighter) => void;
  /** Seconds between two calls of `recurs`. */
  readonly every?: number;
  readonly recurs?: (field: Field, bearer: Fighter) => void;
  /** It brings him back once, with this share of his troops. */
  readonly revives?: { readonly id: number; readonly share: number };
  /** The battle is over. */
  readonly ends?: (field: Field, bearer: Fighter) => void;
}
