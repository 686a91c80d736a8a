import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { worldModel } from '../neighbours.ts';
import type { DotRecord, LandRecord, MarchRecord } from '../records/wire.ts';
import { type JumpTarget, WorldConst } from '../WorldConst.ts';
import { TaskState } from '../WorldEnums.ts';

/** Made-up contents for the map, for the gallery, tests and the bench. The game does not import this. */

/** Leaves the city if need be, as a tap on the bar does. */
export function enterWorld(place?: JumpTarget): void {
  if (place) App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, place);
  else App.ViewManager.getOpenView(ViewConst.HomeBottom)?.enterWorld();
}

/** As if the server had answered with just these. */
export function showArea({ x, y }: Point, dots: DotRecord[], lds: LandRecord[] = []): void {
  worldModel().arroundDotRes({ x, y, dots, lds });
  worldModel().notify(ProtoType.WORLD_ARROUNDDOT_RES);
}

export const cityAt = (tile: Point, more: Partial<DotRecord> = {}): DotRecord => ({
  t: ViewDotType.playerCity,
  qq: 900,
  n: 'Wenzhao',
  lv: 12,
  plv: 4,
  pro: 100,
  pl: 100,
  ...tile,
  ...more,
});

/** The four places of a resource site with that start tile. */
export const siteAt = ({ x, y }: Point, tid: number): DotRecord[] =>
  [0, 1, 2, 3].map((at) => ({ t: ViewDotType.mine, tid, x: x - (at >> 1), y: y - (at % 2), pi: at + 1 }));

/** Square land round a fort with that start tile. */
export const landRound = ({ x, y }: Point, cover: number, leagueId: number, buildId: number): LandRecord[] =>
  Array.from({ length: (2 * cover + 2) ** 2 }, (_, at) => ({
    x: x + cover - Math.floor(at / (2 * cover + 2)),
    y: y + cover - (at % (2 * cover + 2)),
    leagueId,
    buildId,
  }));

/** A stranger's march with three kinds of troops, half of its way done. */
export const marchOf = (id: number, from: Point, to: Point, more: Partial<MarchRecord> = {}): MarchRecord => ({
  id,
  i: 900,
  u: [{ k: 900, v: id }],
  s: TaskState.go,
  cd: 300,
  tcd: 600,
  n: 'Wenzhao',
  sx: from.x,
  sy: from.y,
  ex: to.x,
  ey: to.y,
  hids: ['1:20001;2:20008;3:20042;4:20007'],
  ics: [20001 + (id % 30)],
  ...more,
});
