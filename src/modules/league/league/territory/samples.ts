import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { getLeague } from '../myLeague.ts';
import { PersonDepotInfo } from '../records/PersonDepotInfo.ts';
import { TroopsInfo } from '../records/TroopsInfo.ts';
import type { BuildingRecord, TroopsRecord } from '../records/wire.ts';
import { depotResources } from './depot/depotResources.ts';

/** Made-up buildings and armies for the gallery and for tests. */

const lord = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo();

const army = (u: number, more: Partial<TroopsRecord> = {}): TroopsInfo =>
  new TroopsInfo({
    aid: 900_000 + u,
    name: 'Quiet Strings',
    lv: 34,
    ic: 2,
    wid: 1,
    vipLv: 3,
    sc: 184_000,
    u,
    lid: getLeague()?.id ?? 0,
    his: [{ pos: 1, hid: 20005, star: 3, qt: 3, lv: 30, lt: 800 }],
    htrps: [{ k: 20005, v: 1200 }],
    cs: 84_300,
    ...more,
  });

/** The player's own one, one that is there, one that comes, and a foe. */
export const sampleArmies = (): TroopsInfo[] => [
  army(1, { aid: lord()?.id ?? 0, name: lord()?.n ?? '', lv: lord()?.lv ?? 1 }),
  army(2),
  army(3, { name: 'Silver Lion', ic: 4, cd: 95 }),
  army(4, { name: 'Iron Claw', ic: 5, lid: 78 }),
];

export const sampleBuildings = (): BuildingRecord[] => [
  { id: 1, type: 6, tid: 101, p: { x: 300, y: 310 }, progress: 36_000, complete: 1 },
  { id: 2, type: 6, tid: 102, p: { x: 320, y: 310 }, progress: 9000 },
  { id: 3, type: 7, tid: 201, p: { x: 304, y: 312 }, progress: 18_000, complete: 1, delCd: 7000 },
  { id: 4, type: 8, tid: 302, p: { x: 306, y: 312 }, progress: 18_000, complete: 1, extCd: 70_000 },
];

export const sampleShares = (): PersonDepotInfo[] =>
  ['Quiet Strings', 'Silver Lion', lord()?.n ?? ''].map(
    (name, at) =>
      new PersonDepotInfo({
        aid: at === 2 ? (lord()?.id ?? 0) : 900_000 + at,
        name,
        lv: 30 + at,
        ic: at + 1,
        wid: 1,
        vipLv: at,
        rs: depotResources.map((k) => ({ k, v: k * 1300 * (at + 1) })),
      }),
  );
