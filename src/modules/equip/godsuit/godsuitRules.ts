import { toNumbers } from '#common/cells/pairs.ts';
import type { Rows } from '#common/cells/tables.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { sum } from '#common/text/decimals.ts';
import { attrTypeOf, type GearAttr } from '../attributes/gearAttrs.ts';
import { godsuitPositions } from './GodsuitConst.ts';
import type { RefineLine } from './messages.ts';
import type { GodsuitAttachRow, GodsuitChainRow, GodsuitRow, GodsuitSuitRow } from './rows.ts';

/** What regalia give. The local server reckons with the same figures that the screens show. */

type Attach = Rows<GodsuitAttachRow>;

/** The sum of the first `level` steps. */
export const gainOf = (level: number, steps: string | number): number => sum(...toNumbers(steps).slice(0, level));

const attrsOf = (attach: Attach, codes: string | number, value: (row: GodsuitAttachRow) => number): GearAttr[] =>
  toNumbers(codes, ';').flatMap((code) => {
    const row = attach[code];
    return row ? [{ attrId: row.attribute, value: value(row), type: attrTypeOf(row.type) }] : [];
  });

export const attrsOfLevel = (attach: Attach, { basis }: GodsuitRow, level: number): GearAttr[] =>
  attrsOf(attach, basis, (row) => sum(Number(row.value), gainOf(level, row.basis)));

export const attrsOfStars = (attach: Attach, { star }: GodsuitRow, stars: number): GearAttr[] =>
  attrsOf(attach, star, (row) => gainOf(stars, row.star));

export const refinedAttrs = (lines: readonly RefineLine[] = []): GearAttr[] =>
  lines.map(({ ps, type }) => ({ attrId: ps.k, value: ps.v, type: attrTypeOf(type) }));

/** A bonus cell such as "1,0.02,2;3,40,1". */
export const bonusAttrs = (addition: string | undefined): GearAttr[] =>
  (addition ?? '')
    .split(';')
    .filter(Boolean)
    .map((entry) => {
      const [attrId = 0, value = 0, type = 0] = toNumbers(entry);
      return { attrId, value, type: attrTypeOf(type) };
    });

interface RegaliaTables {
  readonly attach: Attach;
  readonly suits: readonly GodsuitSuitRow[];
  readonly chains: readonly GodsuitChainRow[];
}

/** A worn piece, and what refining has given to its position. */
interface WornPiece {
  readonly conf: GodsuitRow;
  readonly strLv: number;
  readonly starLv: number;
  readonly refined: readonly RefineLine[] | undefined;
}

/** What all worn pieces give, with their suits and stars. */
export function attrsOfWorn({ attach, suits, chains }: RegaliaTables, worn: readonly WornPiece[]): GearAttr[] {
  const gradeAt = (position: number) => worn.find(({ conf }) => conf.position === position)?.conf.grade ?? 0;
  const own = worn.flatMap(({ conf, strLv, starLv, refined }) => [
    ...attrsOfLevel(attach, conf, strLv),
    ...attrsOfStars(attach, conf, starLv),
    ...refinedAttrs(refined),
  ]);
  const reached = suits.filter(
    ({ position, grade, num }) => toNumbers(position).filter((at) => gradeAt(at) >= grade).length >= num,
  );
  const bySuit = new Map(reached.map((row) => [row.equiptype, row]));
  const lowest = Math.min(...godsuitPositions.map(gradeAt));
  const stars = worn.reduce((total, { starLv }) => total + starLv, 0);
  const chain = chains.findLast(({ grade, star }) => grade === lowest && star <= stars);
  return [...own, ...[...bySuit.values(), chain].flatMap((row) => bonusAttrs(row?.addition))];
}

// ---- composing ----

export interface Ingredient {
  readonly id: number;
  /** The piece is worn. */
  readonly w: boolean;
  readonly strLv: number;
  readonly starLv: number;
  readonly score: number;
}

/** Nobody wants to lose such a piece unasked. */
export const isDear = ({ w, strLv, starLv }: Ingredient): boolean => w || strLv + starLv > 0;

/**
 * What goes into a compose, by places: the piece of the kind `main` that is raised, and so many `others` of its grade. Plain
 * spare pieces come first, the weakest of them before all; only the raised one may be worn. `chosen` are those that the
 * player has placed himself.
 */
export function ingredientsFor<Piece extends Ingredient>(
  ofGrade: readonly Piece[],
  main: number,
  others: number,
  chosen: readonly (Piece | undefined)[] = [],
): (Piece | undefined)[] {
  const free = sortedBy(
    ofGrade.filter((piece) => !chosen.includes(piece)),
    (piece) => Number(isDear(piece)),
    ({ score }) => score,
  );
  const raised = chosen[0] ? [chosen[0]] : free.filter(({ id }) => id === main);
  const ways = (raised.length > 0 ? raised : [undefined]).map((first) => {
    const spare = free.filter((piece) => piece !== first && !piece.w);
    return [first, ...Array.from({ length: others }, (_, at) => chosen[at + 1] ?? spare.shift())];
  });
  const [best = []] = sortedBy(
    ways,
    (way) => way.filter((piece) => !piece).length,
    (way) => way.filter((piece) => piece && isDear(piece)).length,
    (way) => way.reduce((total, piece) => total + (piece?.score ?? 0), 0),
  );
  return best;
}
