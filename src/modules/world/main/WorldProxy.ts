import { BaseProxy } from '#framework/BaseProxy.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { TaskMovePush } from '../world/records/TaskMovePush.ts';
import { WorldConst } from '../world/WorldConst.ts';
import type { WorldController } from './WorldController.ts';

/** The own city and the map with its objects and marches. Armies, lords and the war for the cities stand in `proxies/`. */
export class WorldProxy extends BaseProxy<WorldController> {
  constructor(controller: WorldController) {
    super(controller);
    this.listenToCity();
    this.listenToObjects();
    this.listenToMarches();
  }

  sendLoadCityReq = () => this.requestAlways('CITY_LOAD_REQ', {});
  sendCityMigrateReq = (type: 0 | 1, ifBuy: 0 | 1, x?: number, y?: number) =>
    this.request('CITY_MIGRATE_REQ', { type, ifBuy, x, y });
  worldRebelbirReq = (mid: number) =>
    this.requestOnce('WORLD_REBELBIR_REQ', { mid }, (load) => this.model.loadCityRes(load));
  worldWinUpdateReq = (st: 0 | 1) => this.requestAlways('WORLD_WINUPDATE_REQ', { st }, () => this.model.setSt(st));

  sendArroundDotReq = (x: number, y: number) => this.requestAlways('WORLD_ARROUNDDOT_REQ', { x, y });
  sendWorldDotLoadReq = ({ x, y }: Point) => this.requestAlways('WORLD_LOADDOT_REQ', { x, y });

  sendLoadBlockReq = (bids: string) => this.requestAlways('WORLD_LOADMARCHBLOCK_REQ', { bids });
  sendWorldLoadMarchReq = (mid: number) => this.requestAlways('WORLD_LOADMARCH_REQ', { mid });
  worldLoadRedReq = () =>
    this.requestAlways('WORLD_LOADRED_REQ', {}, (lines, key) => {
      this.model.worldLoadRed(lines);
      this.model.notify(key);
    });

  private listenToCity(): void {
    this.listen(['CITY_LOAD_RES', 'WORLD_CASTLE_PUSH'], (load, key) => {
      this.model.loadCityRes(load);
      this.model.notify(key, load);
    });
    this.listen('MAX_REBELLV_PUSH', (beaten, key) => {
      this.model.maxRebelLvPush(beaten);
      this.model.notify(key, beaten);
    });
    this.listen('CITY_MIGRATE_RES', (area, key) => {
      this.model.cityMigrateRes(area);
      this.model.notify(key, area);
      this.applyFunc(WorldConst.JUMP_TO_WROLD, { x: area.x, y: area.y, type: ViewDotType.playerCity });
    });
  }

  private listenToObjects(): void {
    this.listen('WORLD_ARROUNDDOT_RES', (area, key) => {
      this.model.arroundDotRes(area);
      this.model.notify(key, area);
    });
    this.listen('WORLD_LOADDOT_RES', ({ dot }, key) => {
      this.model.setViewDot(dot);
      this.model.notify(key);
    });
    this.listen('VIEWDOT_PUSH', ({ v }) => this.model.viewDotPush(v));
    this.listen('DISAPPEARDOT_PUSH', (tile) => this.model.disappearDotPush(tile));
    this.listenInAnyState('LEAGUE_FORCE_PUSH', ({ lds }, key) => {
      this.model.updateLeagueDosMsgs(lds);
      this.model.notify(key);
    });
    this.listenInAnyState('WORLD_FIGHT_PUSH', ({ x, y, uuid }, key) => this.model.notify(key, x, y, uuid));
  }

  private listenToMarches(): void {
    this.listen('MOVE_PUSH', (march) => this.model.movePush(march));
    this.listen('WORLD_LOADMARCHBLOCK_RES', ({ tp, bids }) => this.model.loadBlockMovePush(tp, bids));
    this.listen('WORLD_LOADMARCH_RES', ({ m }, key) => {
      this.applyFunc(WorldConst.JUMP_TO_WROLD, { ...new TaskMovePush(m).getMovePos(), isMapPos: true, march: m.id });
      this.model.movePush(m);
      this.model.notify(key, m.id);
    });
    this.listenInAnyState('WORLD_RED_PUSH', (line, key) => {
      this.model.worldRedPush(line);
      this.model.notify(key, line.id);
    });
  }
}
