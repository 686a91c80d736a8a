/*
 * Works out what wings and the souls in them are worth, and puts both into the records for the
 * client. Table rows give the base values; stars raise those of wings, and levels those of souls.
 * Strength and food value are computed anew for each record and not kept on the piece. Only the
 * soul knows where it sits: its `fid` holds the `u` of its wings, so the souls of a pair are found
 * by a search through the whole stock.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import type { SoulRecord, WingRecord } from '#modules/equip/feather/messages.ts';
import type { Ladder } from '#modules/equip/strengthen/levelRules.ts';
import { feedValue, gatheredExp } from '#modules/equip/strengthen/levelRules.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { soulId, wings as wingIds } from '#resource/tables/src/ids/gear.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import type { Chance } from '../../core/drops.ts';
import { byWeight, chanceFrom, oneOf } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Tables } from '../../core/Tables.ts';
import { weightsOf } from './bookFigures.ts';
import { Stock } from './Stock.ts';

export interface Wing {
  readonly u: string;
  readonly i: number;
  readonly star: number;
  /** Its skill. */
  readonly sks: number;
  /** The hero who wears it, or 0. */
  w: number;
}

export interface Soul {
  readonly u: string;
  readonly i: number;
  sl: number;
  exp: number;
  /** The wings in which it sits and the socket; empty and 0 in the depot. */
  fid: string;
  pos: number;
}

export interface Wardrobe {
  readonly wings: Stock<Wing>;
  readonly souls: Stock<Soul>;
}

/** The share of the table's values that each star adds. */
const perStar = 0.15;

/**
 * The weights of the `star` cell decide the stars. If a draw yields nothing, the wings get 1 star
 * or skill 0.
 */
export function rollWing(tables: Tables, i: number, chance: Chance): Omit<Wing, 'u'> {
  const stars = tables.pairs('feather_base', i, 'star').map(([star, weight]) => ({ star, weight }));
  const sks = oneOf(toNumbers(tables.text('feather_base', i, 'skills')), chance) ?? 0;
  return { i, star: byWeight(stars, chance)?.star ?? 1, sks, w: 0 };
}

export const newSoul = (i: number): Omit<Soul, 'u'> => ({ i, sl: 0, exp: 0, fid: '', pos: 0 });

export const soulsIn = ({ souls }: Wardrobe, wing: Wing): Soul[] => souls.all.filter(({ fid }) => fid === wing.u);

/**
 * Stars add to the table's value and do not compound: with 3 stars the factor is 1 + 0.15 × 3, so
 * 200 becomes 290.
 */
const ownValues = (tables: Tables, { i, star }: Wing): Reward[] =>
  tables
    .pairs('feather_base', i, 'attrs')
    .map(([k, value]) => ({ k, v: product(value, sum(1, product(perStar, star))) }));

/**
 * At level 0 a soul gives the bare `value`. Each level adds the same `growvalue`: 50 with a growth
 * of 10 comes to 90 at level 4.
 */
export function soulBonus(tables: Tables, { i, sl }: Soul): AttrValue {
  const cell = (column: Column<'feather_soul'>) => tables.number('feather_soul', i, column);
  return {
    attr: cell('attr'),
    type: cell('attrtype') as AttrType,
    value: sum(cell('value'), product(cell('growvalue'), sl)),
  };
}

/** What wings give, with what their souls give. */
export const wingBonuses = (tables: Tables, wardrobe: Wardrobe, wing: Wing): AttrValue[] => [
  ...ownValues(tables, wing).map(({ k, v }) => ({
    attr: tables.number('feather_attr', k, 'attribute'),
    type: tables.number('feather_attr', k, 'type') as AttrType,
    value: v,
  })),
  ...soulsIn(wardrobe, wing).map((soul) => soulBonus(tables, soul)),
];

export function wingRecord(tables: Tables, wardrobe: Wardrobe, wing: Wing): WingRecord {
  const { vRadio, pRadio } = weightsOf(tables);
  // Fixed values and shares have separate weights for the same attribute. One without a weight
  // adds nothing to the strength.
  const points = wingBonuses(tables, wardrobe, wing).map(
    ({ attr, type, value }) => value * ((type === AttrType.VAL ? vRadio : pRadio)[attr] ?? 0),
  );
  // Rounded once, after the sum, so that small fractions of several bonuses still count together.
  const stre = Math.round(points.reduce((all, each) => all + each, 0));
  // `stre` includes the souls, but `atbs` lists only what the wings give by themselves.
  return { ...wing, stre, sids: soulsIn(wardrobe, wing).map(({ u }) => u), atbs: ownValues(tables, wing) };
}

export const soulLadder = (tables: Tables, { i }: Soul): Ladder => ({
  // The quality picks the column, the level the row: a soul of quality 5 reads `exp5`.
  need: (level) => tables.number('feather_level', level, `exp${tables.number('feather_soul', i, 'quality')}`),
  cap: tables.rows('feather_level').length,
});

/** Experience that it gives to another soul. */
export const soulFood = (tables: Tables, soul: Soul): number =>
  feedValue(
    tables.number('feather_soul', soul.i, 'exp'),
    gatheredExp(soul.sl, soul.exp, soulLadder(tables, soul).need),
    tables.setting('equip_init', 'strprob'),
  );

export function soulRecord(tables: Tables, soul: Soul): SoulRecord {
  const { fid, ...rest } = soul;
  // A loose soul is sent without `fid` rather than with an empty one; its `pos` of 0 stays.
  return { ...rest, ...(fid && { fid }), sExp: soulFood(tables, soul) };
}

/** Only the rich lord has reached the level of wings. He has some to spare, and sockets to fill. */
export function startingWardrobe({ situation, tables }: Lord): Wardrobe {
  const wardrobe = { wings: new Stock<Wing>('w'), souls: new Stock<Soul>('s') };
  if (situation !== 'rich') return wardrobe;
  const chance = chanceFrom(1);
  const add = (i: number, w = 0) => wardrobe.wings.add({ ...rollWing(tables, i, chance), w });
  // This pair has to exist before the souls below, which need its `u` as their `fid`.
  const best = add(wingIds.firePhoenix, heroId('guanYu'));
  add(wingIds.goldenEagle, heroId('zhaoYun'));
  for (const i of Object.values(wingIds).slice(0, -1)) add(i);
  // Fills sockets 1 to 3 with souls of levels 4, 8 and 12.
  for (const pos of [1, 2, 3] as const)
    wardrobe.souls.add({ ...newSoul(soulId(pos, 6)), sl: 4 * pos, fid: best.u, pos });
  // Twelve loose souls at level 0: four places in each of three qualities.
  for (const quality of [5, 3, 2] as const)
    for (const place of [1, 4, 6, 9] as const) wardrobe.souls.add(newSoul(soulId(place, quality)));
  return wardrobe;
}
