/*
 * Sorts five made-up pieces in eight orders and compares their uids, joined into one string, with
 * the expected one. Each piece is built as in the game: first from its kind, then from a server
 * record.
 */
import { expect, test } from 'vitest';
import { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import { equipsInBagOrder } from './bagOrder.ts';
import { EquipVo } from './EquipVo.ts';

function piece(u: string, kind: number, quality: number, sl: number, suit: number, ct: number, w = 0): EquipVo {
  const made = new EquipVo({ id: 40_001, kind, quality });
  made.updateByServer({ u, sl, suit, ct, w });
  return made;
}

// `c` and `d` differ only in kind; the worn one is the weakest.
const pieces = [
  piece('a', 1, 3, 9, 2, 30),
  piece('b', 1, 7, 1, 3, 20),
  piece('d', 4, 5, 4, 1, 10),
  piece('c', 2, 5, 4, 1, 10),
  piece('W', 6, 1, 0, 9, 5, 20_001),
];

// GET_DOWN traced: ct puts a (30) before b (20), then c and d tie at 10 and kind 2 goes before
// kind 4. That tie-break stays ascending in the UP orders too.
test.each([
  ['GET_DOWN', 'Wabcd'],
  ['GET_UP', 'Wcdba'],
  ['QUALITY_DOWN', 'Wbcda'],
  ['QUALITY_UP', 'Wacdb'],
  ['STRENGTH_DOWN', 'Wacdb'],
  ['STRENGTH_UP', 'Wbcda'],
  ['SUIT_DOWN', 'Wcdab'],
  ['SUIT_UP', 'Wbacd'],
] as const)('the bag sorted by %s has worn pieces first and equal ones by kind', (sort, order) => {
  const uids = equipsInBagOrder(pieces, PackEquipSort[sort]).map(({ u }) => u);
  expect(uids.join('')).toBe(order);
});
