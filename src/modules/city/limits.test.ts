import { beforeAll, expect, test } from 'vitest';
import { Label } from '#engine/display/Label.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildUtil } from '#modules/build/build/BuildUtil.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { shown } from '#tests/support/deeds/places.ts';
import { lend } from '#tests/support/lend.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { DevicesConfig } from './devices/DevicesConfig.ts';
import type { DevicesVo } from './devices/DevicesVo.ts';
import { ProductionConfig } from './production/ProductionConfig.ts';
import { stocked } from './storage/stocks.ts';
import { CityWallUtil } from './wall/CityWallUtil.ts';

let client: Client;
beforeAll(async () => {
  client = await startClient({ account: 'mid' });
});

const device = (tid: number, quality: number, score: number) => ({ tid, score, conf: { quality } }) as DevicesVo;
/** Whether a spare device is better than that one. */
function isBeaten(worn: DevicesVo): number {
  const yard = loadedModel(ControllerConst.Devices);
  lend(yard, { getPackList: () => [device(1, 5, 100)], getMyWearTid: () => [worn.tid] });
  return yard.isReplaceRedDot(worn);
}

/** With `step` 0 at the limit, with 1 beyond it. */
test.each<[what: string, value: (step: 0 | 1) => unknown, at: unknown, beyond: unknown]>([
  ['a slot of the yard', (step) => DevicesConfig.getNeedLV(DevicesConfig.getMySlotNum() + step), true, false],
  ['a stronger device of the same kind', (step) => isBeaten(device(1, 5, 99 + step)), 1, 0],
  ['a stronger device of another kind', (step) => isBeaten(device(2, 4, 99 + step)), 1, 0],
  [
    'a spare device of a new kind for an empty slot',
    (step) => {
      const yard = loadedModel(ControllerConst.Devices);
      lend(yard, { getPackList: () => [device(1, 5, 100)], getMyWearTid: () => [2 - step] });
      return yard.isIconRedDot({ isLock: true });
    },
    1,
    0,
  ],
  [
    'the two workshop teams of VIP 4',
    (step) => {
      const workshop = ProductionConfig.getWorkshop();
      workshop?.updateProductQueues([1, 2].slice(1 - step).map((id) => ({ id, tid: 1, num: 1, cd: 60 })));
      return workshop?.getFreeProduceTeamNum();
    },
    1,
    0,
  ],
  [
    'room for one more trap',
    (step) => {
      const wall = loadedModel(ControllerConst.CityWall).getCwvo();
      wall.traps = CityWallUtil.kinds.map((k) => ({ k, v: CityWallUtil.getTrapCapacity() - 1 + step }));
      return wall.getHasTrapSpace();
    },
    true,
    false,
  ],
  [
    'the level of the wall for a trap',
    (step) => {
      const [first] = Object.values(BuildConfig.trap);
      lend(BuildUtil, { getWallLvl: () => (first?.walllv ?? 0) - step });
      return CityWallUtil.getMakeTrapId(first?.type ?? 0) === first?.id;
    },
    true,
    false,
  ],
  [
    'what no enemy can take',
    (step) => stocked({ id: 4, limit: 900, protect: 100, output: 1, safe: 50, open: 100 + step }).risk,
    0,
    1,
  ],
])('%s: at its limit and beyond', (_, value, at, beyond) => {
  expect([value(0), value(1)]).toEqual([at, beyond]);
});

test('the workshop lists the teams that VIP 4 has, and the next one', async () => {
  shown('ProductionMainView.idle')();
  await client.wait(100);
  expect(client.find('teams').listData.map((row: object) => Object.keys(row)[0])).toEqual(['free', 'free', 'locked']);
});

test.each([
  ['TrapMainView', Buildings.cityWall, 'Next: City Wall, level 15'],
  ['PrisonMain', Buildings.prison, 'Prison, level 15'],
  ['OfficialMain.army', Buildings.palace, 'Palace, Lv. 14'],
])('%s hears at once of a building that has risen', async (view, tid, before) => {
  const texts = () => partsOf(stage).flatMap((part) => (part instanceof Label ? part.text : []));
  shown(view)();
  await client.wait(300);
  expect(texts()).toContain(before);
  client.server.push('BUILD_CHANGE_PUSH', { bv: { tid, loc: tid, lv: 20 } });
  await client.wait(100);
  expect(texts()).not.toContain(before);
  App.ViewManager.closeScenceUi();
});
