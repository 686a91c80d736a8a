import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { worldModel } from '../world/neighbours.ts';
import { TaskMsg } from '../world/records/TaskMsg.ts';
import { ViewDotMsg } from '../world/records/ViewDotMsg.ts';
import type { DotRecord, TaskRecord } from '../world/records/wire.ts';
import { WorldConfig } from '../world/WorldConfig.ts';
import { CityWarType } from '../world/WorldConst.ts';
import { SysCityWarState, TaskState } from '../world/WorldEnums.ts';

/** Made-up objects and armies for the gallery and for tests. The game does not import this. */

/** For `joinAlliance` of the tests' support. */
export const ownAlliance = { lid: 77, ln: 'Peach Garden' } as const;
export const otherAlliance = { lid: 78, ln: 'Tiger Guard' } as const;

/** A tile near the own city. */
export const near = (): Point => ({ x: worldModel().x + 6, y: worldModel().y + 5 });

export const dotNear = (record: Omit<DotRecord, 'x' | 'y'>): ViewDotMsg => new ViewDotMsg({ ...near(), ...record }, 0);

export const systemCity = (s: number, more: Partial<DotRecord> = {}): DotRecord => ({
  t: ViewDotType.systemCity,
  x: 0,
  y: 0,
  ...WorldConfig.getCityStartDotPos(s),
  s,
  nps: 150_000,
  d: 64_000,
  fc: 1,
  ...more,
});

/** An army of the player's first heroes on its way to rebels. It is put into the model. */
export function ownArmy(u: number, more: Partial<TaskRecord> = {}): TaskMsg {
  const heroes = [20008, 20042, 20007];
  const { x: tx, y: ty } = near();
  const record: TaskRecord = {
    u,
    mid: u,
    t: WorldTaskType.rebel,
    s: TaskState.go,
    ct: 0,
    cd: 95,
    tcd: 240,
    tx,
    ty,
    tt: ViewDotType.rebel,
    tid: 9,
    tn: 'Black Mountain Rebels',
    lv: 9,
    a: heroes.map((id, at) => `${2 * at + 1}:${id}`).join(';'),
    ttrp: heroes.map((k) => ({ k, v: 1200 })),
    ...more,
  };
  for (const id of heroes) assign(modelOf(ControllerConst.Hero)?.getHeroById(id) ?? {}, { leapTrp: 1200 });
  worldModel().switchStatePush(record);
  return worldModel().getTaskMsg(u) ?? new TaskMsg(record);
}

export const gathering: Partial<TaskRecord> = {
  t: WorldTaskType.mine,
  s: TaskState.collection,
  tt: ViewDotType.mine,
  tid: 301,
  tn: 'Silver Mine',
  lv: 1,
  mob: 400,
  mc: 9000,
};

export const beginCityWar = (): void => worldModel().loadCityActOpen({ s: SysCityWarState.open, cd: 1500, tc: 1800 });

export function attackOnCity(): void {
  const { x: tx, y: ty } = worldModel();
  const attacker = { sn: 'Mengde', slv: 37, sx: tx + 9, sy: ty };
  const war = { wid: 6, t: CityWarType.Single, tt: WorldTaskType.city, ws: 0 };
  worldModel().castleWarPush({ ...war, tx, ty, ...attacker, cd: 140, tcd: 300 });
}
