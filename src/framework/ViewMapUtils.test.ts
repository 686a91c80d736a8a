/*
 * Checks the lookup of screens by its results: numbers and numeric strings with an entry, inputs
 * without one, and the independence of each returned record.
 */
import { expect, test } from 'vitest';
import { SceneConsts } from './ids/SceneConsts.ts';
import { ViewConst } from './ids/ViewConst.ts';
import { ViewMapUtils } from './ViewMapUtils.ts';

test.each([
  [36, { main: ViewConst.ShopMain, tab: 1 }],
  ['36', { main: ViewConst.ShopMain, tab: 1 }],
  [19, { sence: SceneConsts.WORLD }],
  [95, { sence: SceneConsts.HOME, main: ViewConst.HomeBase, wharfPos: true }],
  [18, { main: ViewConst.WelfareMain, tab: 10006 }],
  [77, { main: ViewConst.WelfareMain, sub: 10020 }],
  [
    111,
    {
      main: ViewConst.LeagueHegemonyCross,
      sub: ViewConst.LeagueHegemonyCrossReward,
      tab: ViewConst.LeagueHegemonyCrossLegReward,
    },
  ],
])('screen %s leads to its view', (index, jump) => {
  expect(ViewMapUtils.getViewMap(index)).toEqual(jump);
});

// `'x'` becomes NaN and finds no entry, and comparing with 0 also pins the value of
// `ViewMapingIndex.NA`.
test.each([0, 29, 54, 105, 200, '', 'x'])('%j leads nowhere', (index) => {
  expect(ViewMapUtils.getViewMap(index)).toBe(0);
});

test('a caller may change the record it got', () => {
  // `Object.assign` gets past the `readonly` fields, which bind at compile time only.
  Object.assign(ViewMapUtils.getViewMap(36), { tab: 3 });
  expect(ViewMapUtils.getViewMap(36)).toHaveProperty('tab', 1);
});
