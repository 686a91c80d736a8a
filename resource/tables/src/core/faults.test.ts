import { expect, test } from 'vitest';
import { join } from './collect.ts';
import { faultsOf, strangersIn } from './faults.ts';
import { code, item, optional, picture, row, table, whole } from './index.ts';
import { pairsOf } from './words.ts';

const goods = table('goods', {
  id: whole,
  name: optional(code),
  item: optional(item),
  icon: optional(picture),
  next: optional(row('goods')),
});

test('a row that is given twice is refused with both files', () => {
  const found = [
    { file: 'a.ts', rows: goods([{ id: 1 }, { id: 2 }]) },
    { file: 'b.ts', rows: goods([{ id: 2 }]) },
  ];
  expect(join(found).faults).toEqual([{ file: 'b.ts', fault: 'goods 2 stands in a.ts, too' }]);
});

test('a text that is given twice survives the reading, and is refused with the file of the texts', () => {
  const texts = pairsOf('{\n "7": "One \\"more\\"",\n "7": "Again"}');
  expect(texts).toEqual([
    ['7', 'One "more"'],
    ['7', 'Again'],
  ]);
  const rows = goods(texts.map(([id, name]) => ({ id: Number(id), name }))).from('texts/chat.json');
  expect(join([{ file: 'a.ts', rows }]).faults).toEqual([
    { file: 'texts/chat.json', fault: 'goods 7 stands in texts/chat.json, too' },
  ]);
});

test('references that lead nowhere are refused with file, row and column', () => {
  const rows = goods([
    { id: 1, next: 1 },
    { id: 2, next: 3 },
    { id: 3, item: 100 },
    { id: 4, item: 30001, icon: 'no/such' },
  ]);
  const { tables } = join([{ file: 'a.ts', rows }]);
  expect(faultsOf(tables)).toEqual([
    { file: 'a.ts', fault: 'goods 3, item: 100 lies in no range of ids' },
    { file: 'a.ts', fault: 'goods 4, item: item_base has no row 30001' },
    { file: 'a.ts', fault: 'goods 4, icon: no picture “no/such”; if it is new: npm run names' },
  ]);
});

test('features and events that the client knows and the tables lack are named', () => {
  const faults = strangersIn(join([]).tables);
  expect(faults).toContainEqual({ file: 'tables/src/tables/player/features.ts', fault: 'SystemId.shop has no row' });
  expect(faults).toContainEqual({ file: 'tables/src/tables/events/list.ts', fault: 'ActivityIds.CHICKEN has no row' });
});
