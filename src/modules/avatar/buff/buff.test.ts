import { beforeEach, expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { BuffModel } from './BuffModel.ts';

const { BuildSpeed, AllHero, Sowar, Infantry } = EffectTypeIds;
const [attack, defence] = [203, 205];

const buff = (id: number, effectid: string, overid = '0,0') => ({ id, effectid, overid });
const tables = {
  buff_base: {
    1: buff(1, '101;'),
    2: buff(2, '102;103;104'),
    3: buff(3, '105', '0,2'),
  },
  buff_effect: {
    101: { effecttype: BuildSpeed, value: 0.1 },
    102: { effecttype: BuildSpeed, effect: 9, value: 0.05 },
    103: { effecttype: AllHero, effect: attack, value: 0.2 },
    104: { effecttype: Sowar, effect: attack, value: 0.3 },
    105: { effecttype: Infantry, effect: attack, value: 0.4 },
  },
  item_buffitem: { 901: { id: 901, itemid: '', buffid2: 3 }, 902: { id: 902, itemid: '', buffid2: 1 } },
};

let client: Client;
let model: BuffModel;
beforeEach(async () => {
  client = await startClient({ tables });
  model = loadedModel(ControllerConst.Buff);
});

test('a new lord is left in peace, as the server says', () => {
  expect([...model.buffDict.values()].map((each) => each.getRemainTime() > 0)).toEqual([true]);
});

test('what buffs add up to', () => {
  model.loadBuff({ bs: [1, 2, 3].map((i) => ({ i, t: -1 })) });
  expect(model.getBuffAddByEffectType(BuildSpeed)).toBeCloseTo(0.15);
  expect(model.getBuffAddByEffectType(BuildSpeed, 9)).toBe(0.05);
  expect(model.getBuffAddByEffectIds([BuildSpeed, Sowar], attack)).toBe(0.3);
  expect(model.getHeroBuffVal(HeroKind.Sowar, attack)).toBe(0.5);
  expect(model.getHeroBuffVal(HeroKind.Archer, defence)).toBe(0);
});

test('buffs run out, and a later record begins anew', async () => {
  model.loadBuff({
    bs: [
      { i: 1, t: 120 },
      { i: 2, t: 60 },
      { i: 3, t: -1 },
    ],
  });
  // The third is kept under the second.
  expect([901, 902].map((item) => model.getBuffItemRemainCd(item))).toEqual([60_000, 120_000]);
  await client.wait(50_000);
  model.updateBuff([{ i: 2, t: 90 }]);
  await client.wait(72_000);
  expect([...model.buffDict.keys()]).toEqual([2, 3]);
  model.removeBuff([3, 7]);
  expect([...model.buffDict.keys()]).toEqual([2]);
});
