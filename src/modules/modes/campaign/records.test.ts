import { beforeEach, expect, test, vi } from 'vitest';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { ChapterBoxState } from './BattleConst.ts';
import type { BattleModel } from './BattleModel.ts';
import { priceOfTry, tryPricesOf } from './tryPrices.ts';

let model: BattleModel;
beforeEach(async () => {
  await startClient({ account: 'new' });
  model = loadedModel(ControllerConst.Battle);
});

test.each([
  ['1,10;2,20;3,50', [10, 20, 50, 50]],
  ['2,20;3,30', [0, 30, 30, 30]],
])('with the prices %s the first tries cost %j', (setting, prices) => {
  expect([1, 2, 3, 4].map((n) => priceOfTry(tryPricesOf(setting), n))).toEqual(prices);
});

test.each([
  [8, [], ChapterBoxState.NOTREACH, 0],
  [15, [9], ChapterBoxState.NOTREACH, 0],
  [18, [9], ChapterBoxState.CANGET, 1],
  [27, [9, 18, 27], ChapterBoxState.GOTTEN, 0],
])('%i stars with the boxes %j taken', (ss, sa, state, red) => {
  model.merge({ cs: [{ i: 101, ss, sa }] });
  expect([model.getChapterDataById(101)?.getBoxState(), model.getRedNum()]).toEqual([state, red]);
});

test('only what has just happened marks an elite chapter as new and celebrates a passed one, once', () => {
  const celebrated = vi.spyOn(SequeneceUtils, 'showChapterPass').mockReturnValue();
  model.merge({ cs: [{ i: 201, p: 1 }], ucs: [{ i: 102 }, { i: 999 }] });
  expect([model.getNewOpenedNum(), celebrated.mock.calls.length]).toEqual([0, 0]);
  for (let times = 0; times < 2; times++) model.merge({ ucs: [{ i: 202, p: 1 }] });
  expect([model.getNewOpenedNum(), celebrated.mock.calls.length]).toEqual([1, 1]);
  model.selectChapterKind = ChapterKind.ELITE;
  expect(model.getCurChapterList().map(({ id }) => id)).toEqual([203, 202, 201]);
});

test('counts of tries stay unless they are named, and an empty list resets them', () => {
  const left = () => model.getPostDataById(20101)?.triesLeft;
  model.merge({ bs: [{ k: 20101, v: 2 }], uf: { k: 20101, v: 4 }, ub: { k: 7, v: 1 } });
  model.merge({});
  expect(left()).toBe(1);
  model.merge({ fs: [] });
  expect(left()).toBe(5);
  model.merge({ bs: [] });
  expect(left()).toBe(3);
});

test('the post that a fight opens may stand in a later chapter; a locked one names what is missing', () => {
  model.findNewOpenPost([
    { i: 101, os: [{ i: 101 }] },
    { i: 102, os: [{ i: 201 }] },
  ]);
  expect(model.getNewOpenPostId()).toBe(201);
  expect(model.getPostDataById(102)?.getLockedTip()).toBe('Win Smoke over Zhuo first');
});
