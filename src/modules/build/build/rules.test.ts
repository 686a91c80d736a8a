/*
 * Checks the arithmetic of the city's rules: prices for time, costs and duration of training and
 * healing, yields of a rebuilt farm, and how trap rows are read. One client is started for all
 * tests, with small tables whose numbers make each rounding visible. Buffs are replaced by a spy
 * that returns 0, so a test sees a bonus only if it sets one itself. The tests share the client's
 * models, and some change them.
 */
import { beforeAll, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { BuffModel } from '#modules/avatar/buff/BuffModel.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { tablesWith } from '#tests/support/tables.ts';
import { CampUtil } from '../camp/CampUtil.ts';
import { cureTime } from '../hospital/curing.ts';
import type { HospitalVo } from '../hospital/HospitalVo.ts';
import { BuildConfig } from './BuildConfig.ts';
import { modelOfCity } from './records/modelOfCity.ts';

/**
 * One row of the settings table, keyed by its own id so that several can be spread into one
 * object.
 */
const setting = (id: string, value: string | number) => ({ [id]: { id, value } });

let buffs: MockInstance<BuffModel['getBuffAddByEffectType']>;

beforeAll(async () => {
  // Read first so that level 1 keeps its other columns; just the yield and the training speed are
  // replaced below.
  const { build_data: levels } = await tablesWith();
  await startClient({
    account: 'mid',
    tables: {
      build_init: {
        ...setting('timeSpeed', '2:7'),
        ...setting('infantryCost', '7:1.5'),
        ...setting('cureRatio', 0.3),
        ...setting('baseSpeed', 50),
        ...setting('cureSpeed', 200),
      },
      build_data: { 1: { ...levels?.[1], id: 1, increase: 10.2 / 3600, trainspeed: 0.2 } },
      build_reform: { 1: { id: 1, effect: '13,5:1,0.5,0.5' } },
      build_trap: { 101: { id: 101, resoucost: '3:100;5:20', phyatk: 12, trp: 0 } },
    },
  });
});

beforeEach(() => {
  // Also undoes the bonus of 0.2 that the healing test sets, which would otherwise reach the tests
  // after it.
  buffs = vi.spyOn(BuffModel.prototype, 'getBuffAddByEffectType').mockReturnValue(0);
});

// The price is 7 coins for each minute begun: 60 seconds are one minute, 61 already count as two,
// so 14.
test.each([
  [0, 0],
  [1, 7],
  [60, 7],
  [61, 14],
])('%i seconds cost %i', (seconds, coins) => {
  expect(BuildConfig.getCostByTime(seconds)).toEqual({ id: ResourceConst.COIN, c: coins });
});

test('troops are paid as a batch; healing rounds up before its discount, and after', () => {
  // Three at 1.5 make 4.5, rounded up to 5. Rounding each soldier by himself would give 6.
  expect(CampUtil.getNeedCostRes(BuildId.INFANTRY, 3)).toEqual([[ResourceConst.FOOD, 5]]);
  buffs.mockImplementation((type) => (type === 47 ? 0.2 : 0));
  // 150 × 0.3 = 45, of which 20% less are 36. 5 × 0.3 = 1.5 becomes 2, then 1.6 becomes 2.
  expect(BuildConfig.getCureById(ResourceConst.INFANTRY, 100)).toEqual({ [ResourceConst.FOOD]: 36 });
  expect(BuildConfig.getCureById(ResourceConst.INFANTRY, 3)).toEqual({ [ResourceConst.FOOD]: 2 });
});

test('training and healing take whole seconds', () => {
  // Loads an empty list of officials, so none can add to the speed.
  loadedModel(ControllerConst.Hero).loadHeroOfficial([]);
  expect([1, 100, 101].map((count) => CampUtil.getTrainTime(count, 1, BuildId.INFANTRY))).toEqual([1, 100, 101]);
  const infirmary = { level: 1, type: 9, rl: 0 } as HospitalVo;
  // 400 in 100 seconds is four a second. One alone would need 0.25 and is given a whole second;
  // nobody takes 0.
  expect([0, 1, 400].map((count) => cureTime(infirmary, count))).toEqual([0, 1, 100]);
});

test('what a rebuilt farm yields is rounded twice in its row, once in the table', () => {
  const farm = modelOfCity().getSuburbByCell(1001);
  farm?.refreshDatasByService({ loc: 1001, tid: 13, lv: 1, rl: 1 });
  // The base is 10.2 an hour and the bonus 0.5. The row rounds 10.2 up to 11, and 16.5 up to 17;
  // the table rounds 15.3 once, to 16.
  expect(farm?.getBuildInfoByIntroduction(1)[0]?.value).toBe(17);
  expect(farm?.getBuildMoreInfo()?.[0]?.[1]).toBe('16');
});

test('traps are known by what they cost and what they do', () => {
  // Costs become pairs of numbers in the order of the cell. The attributes leave out `trp`, which
  // is 0 in the row.
  expect([BuildConfig.trapMakeCost[101], BuildConfig.trapAttrs[101]]).toEqual([
    [
      [3, 100],
      [5, 20],
    ],
    [{ k: AttrIds.PHYATK, v: 12 }],
  ]);
});

test('events bring buildings that are not in the city', () => {
  const built = Object.keys(modelOfCity().allBuilds).map(Number);
  expect(built).toContain(BuildId.DEVICES);
  // The highest id stands for all: if it is below `BEAST`, so are the others.
  expect(Math.max(...built)).toBeLessThan(BuildId.BEAST);
});
