import { product, sum } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { climb, feedValue, gatheredExp, type Ladder } from '#modules/equip/strengthen/levelRules.ts';
import { mostMaterials } from '#modules/equip/strengthen/materials.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Amounts, Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import type { Stock } from './Stock.ts';

/** A request to strengthen a piece, and what its kind of gear takes. */
interface Meal<Piece extends { readonly u: string }> {
  readonly stock: Stock<Piece>;
  readonly fed: Piece;
  /** As the request writes them, with any separators. */
  readonly items: string;
  readonly uids: string;
  /** Nothing for a material that it must not take: of another kind, worn, locked. */
  expOfItem(row: Partial<RowOf<'item_base'>>): number | undefined;
  expOfPiece(piece: Piece): number | undefined;
  /** Price of one point of experience. */
  readonly price: Amounts;
  /** What an event leaves of the price. */
  readonly share?: number | undefined;
}

const criticalEvery = 5;

/** How often a lord has fed any piece. */
const meals: GameModule<{ count: number }> = { state: () => ({ count: 0 }) };

/**
 * Checks the materials, and takes them and the price. The caller adds `exp` to his piece, and tells the client of `eaten`
 * with `lord.change`. `str` is 1 for a critical result, whose experience is doubled.
 */
export function feed<Piece extends { readonly u: string }>(lord: Lord, meal: Meal<Piece>) {
  const items = pairs(meal.items);
  const eaten = meal.uids
    .split(/[;,]/)
    .filter(Boolean)
    .map((uid) => meal.stock.get(uid));
  for (const [, count] of items) checkCount(count);
  const count = items.reduce((total, [, units]) => total + units, eaten.length);
  if (count === 0 || count > mostMaterials || new Set([meal.fed, ...eaten]).size <= eaten.length)
    refuse(Reason.unknown);

  const ofItem = (id: number) => meal.expOfItem(lord.tables.row('item_base', id) ?? {}) ?? refuse(Reason.unknown);
  const exp = sum(
    ...items.map(([id, units]) => ofItem(id) * units),
    ...eaten.map((piece) => meal.expOfPiece(piece) ?? refuse(Reason.unknown)),
  );
  const price = typeof meal.price === 'string' ? pairs(meal.price) : meal.price;
  lord.pay([
    ...items,
    ...price.map(([id, amount]): Amount => [id, Math.floor(product(meal.share ?? 1, amount * exp))]),
  ]);
  for (const { u } of eaten) meal.stock.remove(u);

  const isCritical = ++lord.of(meals).count % criticalEvery === 0;
  return { exp: isCritical ? exp * 2 : exp, str: Number(isCritical), items, eaten };
}

/** The experience that a piece gives when it is eaten: its `own`, and a `share` of what it has gathered. */
export function worthOf(piece: { sl: number; exp: number }, ladder: Ladder, own: number, share: number): number {
  return feedValue(own, gatheredExp(piece.sl, piece.exp, ladder.need), share);
}

/** Raises the piece as far as the experience pays. What is beyond its cap waits there for a higher one. */
export function grow(piece: { sl: number; exp: number }, added: number, ladder: Ladder): void {
  const { lv, exp } = climb(piece.sl, piece.exp + added, ladder);
  assign(piece, { sl: lv, exp });
}
