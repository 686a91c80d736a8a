/*
 * Pins down how cells of text become pairs and numbers, and how records are copied and merged. The
 * readers of cells differ in what they do with empty pieces, and the table sets those cases side
 * by side.
 */
import { expect, test } from 'vitest';
import { copyTab, isValue } from '../records/copyTab.ts';
import { mergeRecord } from '../records/mergeRecord.ts';
import { getXPairs, str2kv, sumListItem, toNumbers, toPairList } from './pairs.ts';

const pairs = (...list: [k: number, v: number][]) => list.map(([k, v]) => ({ k, v }));

// The ';' at the end leaves an empty piece: toPairList drops it, str2kv keeps it as NaN. Halving
// amounts 1 and 3 gives 0.5 and 1.5: rounded down, the first becomes 0 and drops out; with `false`
// as third argument both round up, since any value but undefined or null does that.
test.each([
  [toPairList('1:5;'), pairs([1, 5])],
  [toPairList('1,100;2,50', true), pairs([1, 100], [2, 50])],
  [toPairList(undefined), []],
  [str2kv('1:5;'), pairs([1, 5], [Number.NaN, Number.NaN])],
  [str2kv('1,3|4,10', '|', ','), pairs([1, 3], [4, 10])],
  [toNumbers('3'), [3]],
  [toNumbers(''), []],
  [getXPairs(pairs([7, 1], [8, 3]), 0.5), pairs([8, 1])],
  [getXPairs(pairs([7, 1], [8, 3]), 0.5, false), pairs([7, 1], [8, 2])],
  // Not 7.000000000000001, which would round up to 8.
  [getXPairs(pairs([7, 100]), 0.07, true), pairs([7, 7])],
  [sumListItem(pairs([3, 1], [1, 2], [3, 4])), pairs([1, 2], [3, 5])],
])('%j', (read, expected) => {
  // toEqual treats NaN as equal to NaN, which the pair of an empty piece relies on.
  expect(read).toEqual(expected);
});

test('copied records keep their class, and share nothing that can change', () => {
  class Row {
    items = [{ c: 1 }];
    get first() {
      return this.items[0];
    }
  }
  const row = new Row();
  const around = { row, list: [row], when: new Date(), self: {} as object };
  // A record that contains itself: the copy has to end here, and point to itself instead of to the
  // original.
  around.self = around;
  const copy = copyTab(around);
  copy.row.items[0] = { c: 2 };
  expect([row.first?.c, copy.row.first?.c, copy.row instanceof Row]).toEqual([1, 2, true]);
  // `row` is reached by two ways but copied once. The Date is handed on as the same object.
  expect([copy.list[0] === copy.row, copy.self === copy, copy.when === around.when]).toEqual([true, true, true]);
  const frozen = copyTab([Object.freeze({ c: 1 })]);
  // Object.assign throws on a frozen target, so this passes only if the copy can be written to.
  expect(Object.assign(frozen[0] as object, { c: 3 })).toEqual({ c: 3 });
});

test('0 and an empty list are changes, an absent key is none', () => {
  const record = { cd: 5, list: [1], name: 'a', left: 7 };
  // Both undefined and null leave the old value standing, so `name` and `left` survive.
  mergeRecord(record, { cd: 0, list: [], name: undefined, left: null as never });
  expect(record).toEqual({ cd: 0, list: [], name: 'a', left: 7 });
  expect([0, false, '', null, undefined, Number.NaN].map(isValue)).toEqual([true, true, true, false, false, false]);
});
