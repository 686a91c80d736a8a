import { expect, test } from 'vitest';
import { ItemConfig } from '../../../common/items/ItemConfig.ts';
import { PackModel } from './PackModel.ts';

test('the bag follows the new totals, and marks what has come', () => {
  ItemConfig.initConfig({ item_base: { 30001: { isshow: 1 }, 30002: { isshow: 1 }, 30003: { isshow: 0 } } });
  const bag = new PackModel();
  bag.refreshItemsData([{ id: 30001, c: 9 }]);
  expect(bag.getItemCount(30001)).toBe(0);
  bag.doLoadData({ item: [{ id: 30001, c: 5 }] });
  const [entry] = bag.packData?.item ?? [];
  bag.refreshItemsData([
    { id: 30001, c: 7 },
    { id: 30002, c: 2 },
    { id: 30003, c: 4 },
    { id: 30004, c: 0 },
  ]);
  expect([entry?.c, bag.getItemCount('30003'), bag.packData?.item.length]).toEqual([7, 4, 3]);
  expect([...bag.newItems]).toEqual([
    [30001, 2],
    [30002, 2],
  ]);
  bag.refreshItemsData([
    { id: 30001, c: 7 },
    { id: 30002, c: 0 },
  ]);
  expect([bag.newItems.size, bag.packData?.item.map(({ id }) => id)]).toEqual([0, [30001, 30003]]);
});
