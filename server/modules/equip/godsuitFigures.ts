/*
 * Defines the state behind the regalia and works out its numbers: prices, refined lines, bonuses,
 * scores and the starting set. Worn pieces pass through `attrsOf`, which joins each with its row
 * and the refined lines of its position; `godsuitBonuses` turns the result into bonuses and
 * `wornScore` into points. `pieceScore` rates one piece by its levels and stars alone, without
 * suits or refining. An id without a row in `godsuit_base` is refused by `rowOfPiece`.
 */
import type { Rows } from '#common/cells/tables.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import { attrRatios, attrScore, type GearAttr } from '#modules/equip/attributes/gearAttrs.ts';
import { attrsOfLevel, attrsOfStars, attrsOfWorn } from '#modules/equip/godsuit/godsuitRules.ts';
import type { RefineLine, RefineRecord } from '#modules/equip/godsuit/messages.ts';
import type { GodsuitAttachRow, GodsuitChainRow, GodsuitRow, GodsuitSuitRow } from '#modules/equip/godsuit/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { regaliaId } from '#resource/tables/src/ids/gear.ts';
import { byWeight, type Chance } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs, type Tables } from '../../core/Tables.ts';
import { Stock } from './Stock.ts';

export interface Regalia {
  readonly u: string;
  /** Its row in `godsuit_base`. */
  readonly id: number;
  strLv: number;
  starLv: number;
}

/** By position, where nothing else is said. */
export interface Wardrobe {
  readonly stock: Stock<Regalia>;
  /** Uids. */
  readonly worn: Map<number, string>;
  /** What refining has given, and what waits to be saved. */
  readonly refined: Map<number, RefineRecord>;
  readonly rolls: Map<number, RefineRecord>;
  /** Slots for refining. */
  readonly open: Map<number, number>;
  /** How often more room was bought. */
  bought: number;
}

export const rowOfPiece = (tables: Tables, id: number): GodsuitRow =>
  (tables.row('godsuit_base', id) as GodsuitRow | undefined) ?? refuse(Reason.unknown);

/** The price for a count by a setting such as "1,32203:1;2,32203:2". */
export function priceFor(tables: Tables, setting: 'expend' | 'lock', count: number): Amount[] {
  // For the count 2 the example gives [[32203, 2]]: the second entry matches, and its part after
  // the comma is read as id and amount. Amounts of 0 are dropped, so a free count asks for
  // nothing.
  const entries = tables.text('godsuit_init', setting, 'value').split(';');
  return pairs(entries.map((entry) => entry.split(',')).find(([of]) => Number(of) === count)?.[1]).filter(
    ([, amount]) => amount > 0,
  );
}

/** How likely refining finds each level of an attribute. */
const weights = [0, 40, 28, 16, 9, 4, 2, 1];
/** The attributes of refining lie behind those of the pieces. */
const firstRefined = 10_000;

export function rollLines(tables: Tables, count: number, chance: Chance): RefineLine[] {
  // The keys of an object are text, hence `Number`. Each row gets the weight of its level, from 40
  // for level 1 down to 1 for level 7, and 0 for a level beyond the list.
  const pool = Object.entries(attachOf(tables))
    .filter(([code]) => Number(code) > firstRefined)
    .map(([code, row]) => ({ code: Number(code), row, weight: weights[row.lv] ?? 0 }));
  // The lines are drawn one by one from the same pool, from which nothing is taken out here, so an
  // attribute may come twice.
  return Array.from({ length: count }, () => {
    const { code, row } = byWeight(pool, chance) ?? refuse(Reason.failed);
    return { code, ps: { k: row.attribute, v: row.value }, type: row.type };
  });
}

const attachOf = once(
  (tables: Tables) =>
    Object.fromEntries(tables.rows('godsuit_attach').map((row) => [row.id, row])) as unknown as Rows<GodsuitAttachRow>,
);

/** What all that is worn gives, with its suits and stars. */
const attrsOf = (tables: Tables, { stock, worn, refined }: Wardrobe): GearAttr[] =>
  attrsOfWorn(
    {
      attach: attachOf(tables),
      suits: tables.rows('godsuit_suit') as unknown as GodsuitSuitRow[],
      chains: tables.rows('godsuit_chains') as unknown as GodsuitChainRow[],
    },
    [...worn].map(([position, uid]) => {
      // Refined lines belong to the position, so a new piece there takes them over. A uid in
      // `worn` must still be in the stock.
      const piece = stock.get(uid);
      return { ...piece, conf: rowOfPiece(tables, piece.id), refined: refined.get(position)?.polishs };
    }),
  );

export const godsuitBonuses = (tables: Tables, wardrobe: Wardrobe): AttrValue[] =>
  attrsOf(tables, wardrobe).map(({ attrId, value, type }) => ({ attr: attrId, value, type }));

const ratiosOf = once((tables: Tables) => {
  const cell = (name: Setting<'godsuit_init'>) => tables.text('godsuit_init', name, 'value');
  return attrRatios(cell('valueRatio'), cell('percentRatio'));
});

const scoreOf = (tables: Tables, attributes: readonly GearAttr[]): number =>
  attributes.reduce((total, attribute) => total + attrScore(attribute, ratiosOf(tables)), 0);

/** Points of power of all that is worn. */
export const wornScore = (tables: Tables, wardrobe: Wardrobe): number => scoreOf(tables, attrsOf(tables, wardrobe));

export function pieceScore(tables: Tables, { id, strLv, starLv }: Regalia): number {
  const [attach, row] = [attachOf(tables), rowOfPiece(tables, id)];
  return scoreOf(tables, [...attrsOfLevel(attach, row, strLv), ...attrsOfStars(attach, row, starLv)]);
}

/** Only the rich lord has reached the level of regalia. He has a better piece to put on, and something to compose. */
export function startingRegalia({ situation, tables }: Lord): Wardrobe {
  const stock = new Stock<Regalia>('g');
  const state: Wardrobe = {
    stock,
    worn: new Map(),
    refined: new Map(),
    rolls: new Map(),
    open: new Map(),
    bought: 0,
  };
  if (situation !== 'rich') return state;
  // Positions 1 to 6 get grade 4, and 7 to 9 grade 3; position 10 stays bare, to be filled from
  // the spares. Position 3 thus begins with grade 4, `strLv` 9, `starLv` 3 and 4 open slots. The
  // maps are set directly, as `wear` works on the lord's finished state, which is only being made
  // here.
  for (const position of [1, 2, 3, 4, 5, 6, 7, 8, 9] as const) {
    const grade = position > 6 ? 3 : 4;
    const { u } = stock.add({ id: regaliaId(position, grade), strLv: 3 * position, starLv: position % 4 });
    state.worn.set(position, u);
    state.open.set(position, grade);
  }
  const line = (code: number): RefineLine => {
    const row = attachOf(tables)[code];
    return { code, ps: { k: row?.attribute ?? 0, v: row?.value ?? 0 }, type: row?.type ?? 1 };
  };
  // Four lines fit the four slots that grade 4 has opened at position 1.
  state.refined.set(1, { pos: 1, polishs: [10_013, 10_025, 10_082, 10_044].map(line) });
  // Each entry is a grade and the positions of its spares; a position named twice gives two
  // pieces. The one of grade 5 outranks the grade 4 piece worn at position 3.
  for (const [grade, positions] of [
    [5, [3]],
    [4, [1, 2, 3, 10]],
    [3, [1, 2, 3, 4, 5, 6, 7, 8, 9]],
    [2, [1, 1, 2, 3, 4, 5, 6]],
    [1, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
  ] as const)
    for (const position of positions) stock.add({ id: regaliaId(position, grade), strLv: 0, starLv: 0 });
  stock.add({ id: regaliaId(7, 4), strLv: 12, starLv: 2 });
  return state;
}
