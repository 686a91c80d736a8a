import { toNumbers } from '#common/cells/pairs.ts';
import type { Rows } from '#common/cells/tables.ts';
import { attrTypeOf, type GearAttr } from '../attributes/gearAttrs.ts';
import type { RefineLine } from './messages.ts';
import type { GodsuitAttachRow, GodsuitRow } from './rows.ts';

/** What regalia give. The local server reckons with the same figures that the screens show. */

type Attach = Rows<GodsuitAttachRow>;

/** The sum of the first so many steps. */
export const gainOf = (level: number, steps: string | number): number =>
  toNumbers(steps)
    .slice(0, level)
    .reduce((total, step) => total + step, 0);

const attrsOf = (attach: Attach, codes: string | number, value: (row: GodsuitAttachRow) => number): GearAttr[] =>
  toNumbers(codes, ';').flatMap((code) => {
    const row = attach[code];
    return row ? [{ attrId: row.attribute, value: value(row), type: attrTypeOf(row.type) }] : [];
  });

export const attrsOfLevel = (attach: Attach, { basis }: GodsuitRow, level: number): GearAttr[] =>
  attrsOf(attach, basis, (row) => Number(row.value) + gainOf(level, row.basis));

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
