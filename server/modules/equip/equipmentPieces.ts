/*
 * Holds the rules of single pieces of equipment: what they need to rise, what a level adds, how a
 * new one is rolled and what worn ones give together. The table rows supply ranges and weights,
 * and a rolled piece then carries its own values. So later changes work on the piece, while suits
 * are judged afresh from whatever is worn.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import type { EquipRecord, RolledAttr } from '#modules/equip/equip/messages.ts';
import type { Ladder } from '#modules/equip/strengthen/levelRules.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { byWeight, type Chance } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';

export type Equipment = Required<EquipRecord>;

const mostExtras = 4;

export const kindOfPiece = ({ tables }: Lord, { i }: Equipment): number => tables.number('equip_ebase', i, 'kind');

/**
 * The quality picks the column of points, and the cap is the number of rows in the level table.
 * Unlike that of charts, it doesn't depend on the lord's level.
 */
export function ladderOfPiece({ tables }: Lord, { i }: Equipment): Ladder {
  const column = `exp${tables.number('equip_ebase', i, 'quality')}` as const;
  return { need: (level) => tables.number('equip_level', level, column), cap: tables.rows('equip_level').length };
}

/** Lets the base attribute follow the levels that the piece has gained. */
export function raiseBase({ tables }: Lord, piece: Pick<Equipment, 'bav'>, levels: number): void {
  // The gain is added to the present value, so this must run once for each rise. A step of 12 over
  // 2 levels turns 100 into 124.
  const [step = 0] = toNumbers(tables.text('equip_attach', piece.bav.id, 'strengvalue'));
  piece.bav = { ...piece.bav, value: sum(piece.bav.value, product(step, levels)) };
}

/** A new piece, with the attributes and the suit that chance gives it. */
export function rollPiece({ tables, now }: Lord, id: number, chance: Chance): Omit<Equipment, 'u'> {
  // Draws without putting back: what was drawn leaves the pool, so no entry comes twice. A pool of
  // three asked for five gives three.
  const draw = (column: Column<'equip_ebase'>, count: number): number[] => {
    let pool = tables.pairs('equip_ebase', id, column).map(([entry, weight]) => ({ entry, weight }));
    return Array.from({ length: Math.min(count, pool.length) }, () => {
      const drawn = byWeight(pool, chance);
      pool = pool.filter((each) => each !== drawn);
      return drawn?.entry ?? 0;
    });
  };
  const roll = (attachment: number): RolledAttr => {
    // A cell with a single number makes a fixed value.
    const [least = 0, most = least] = toNumbers(tables.text('equip_attach', attachment, 'basevalue'));
    const isFlat = tables.number('equip_attach', attachment, 'type') === AttrType.VAL;
    // Flat values become whole and the others keep three decimals. With a chance of 0.5, 10 to 20
    // gives 15, and 0.05 to 0.1 gives 0.075.
    const value = Number((least + (most - least) * chance()).toFixed(isFlat ? 0 : 3));
    const attr = tables.number('equip_attach', attachment, 'attribute');
    return { id: attachment, attr, value, type: isFlat ? AttrType.VAL : AttrType.PERCENT };
  };
  const [extras = 0] = toNumbers(tables.text('equip_ebase', id, 'numberweight'));
  return {
    i: id,
    w: 0,
    sl: 0,
    exp: 0,
    lock: 0,
    ct: now,
    bav: roll(draw('weight', 1)[0] ?? 0),
    aav: draw('attrweight', Math.min(extras, mostExtras)).map(roll),
    suit: draw('suitid', 1)[0] ?? 0,
  };
}

/** What the pieces of one hero give him, with the suits that they complete. */
export function bonusesOf({ tables }: Lord, worn: readonly Equipment[]): AttrValue[] {
  // The set makes each suit count once, however many pieces share it. If `equipnum` is 4, three
  // pieces give nothing and four give the bonus.
  const suits = [...new Set(worn.map(({ suit }) => suit))].filter(
    (id) => worn.filter(({ suit }) => suit === id).length >= tables.number('equip_suit', id, 'equipnum'),
  );
  // The filter drops the empty part that a closing semicolon leaves.
  const ofSuits = suits.flatMap((id) => tables.text('equip_suit', id, 'attr').split(';').filter(Boolean));
  return [
    ...worn.flatMap(({ bav, aav }) => [bav, ...aav]),
    ...ofSuits.map((bonus) => {
      const [attr = 0, type, value = 0] = toNumbers(bonus);
      return { attr, value, type: type as AttrType };
    }),
  ];
}
