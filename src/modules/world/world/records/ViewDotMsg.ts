/*
 * Turns the server's record of a map object into what the map draws and asks for: name, level,
 * footprint, countdowns and estimated progress. The constructor and later messages share `update`,
 * which first finds the start tile, then copies the record, and only then derives flags, name and
 * place from the copied fields. A place of a resource site keeps its own tile and also carries the
 * data of the whole site. Progress and prosperity are not counted up in the background: they are
 * worked out at each call from the last value told and the time since then.
 */
import { Countdown } from '#common/time/Countdown.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { dotRowOf, isLeagueBuilding } from '../mapObjects.ts';
import { mended } from '../rules/prosperity.ts';
import { getMapPosCenter, getRangeNumByVo } from '../rules/tiles.ts';
import { dotKeyOf, footprintKeys } from '../rules/WorldGrid.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { copyOf } from './copyOf.ts';
import type { DotRecord } from './wire.ts';

const over = new Countdown(0);
/**
 * Zero and absent both give the shared countdown that has already run out.
 */
const countdownOf = (seconds: number | undefined) => (seconds ? new Countdown(seconds) : over);

/** An object on the map. Its `x` and `y` are its start tile; only a place of a resource site keeps its own. */
export class ViewDotMsg extends copyOf<Omit<DotRecord, 'cpl'>>() {
  /** Complete, in a battle, fought over in the war for the cities, being pulled down, bound to leave. */
  cpl = false;
  isWar = false;
  isSysCityWar = false;
  isDel = false;
  isExt = false;
  dotName = '';
  dotLv = 0;
  buildValueMax = 0;
  /** Tiles along each side. */
  rangeNum = 1;
  mapPos: Point = { x: 0, y: 0 };
  readonly viewRect = { x: 0, y: 0, width: 0, height: 0 };
  /** Of a place of a resource site: name, start tile and middle of the whole site. */
  mineShowName = '';
  mineShowX = 0;
  mineShowY = 0;
  mineShowDotKey = 0;
  mineShowPos: Point = this.mapPos;
  /** Countdown until the object leaves the map. */
  extCountdown = over;
  private delCountdown = over;
  private protection = over;
  /** When progress and prosperity were told. */
  private pgTimer = 0;
  private pcdTimer = 0;

  /** @param startDotKey under which the model files it; 0 for one that is only shown */
  constructor(
    record: DotRecord,
    readonly startDotKey: number,
  ) {
    // The field initialisers run as soon as `super()` returns, so `update` has to follow: run any
    // earlier, its results would be overwritten, and `getPi`, itself a field, would not exist yet.
    super();
    this.update(record);
  }

  update(record: DotRecord): void {
    const { t, pi = 1 } = record;
    const isMine = t === ViewDotType.mine;
    const size = getRangeNumByVo(record);
    // `pi` counts from 1 but the offset from 0; a `pi` of 0 is treated as the first tile. For a
    // mine the offset spans the whole site, not the single place.
    const way = App.MathUtils.getPiToXY(Math.max(0, pi - 1), isMine ? WorldConfig.mineRangeNum : size);
    const start = { x: record.x + way.x, y: record.y + way.y };
    // A city of two by two tiles told as tile 4 at 10, 20 is stored at 11, 21 with `pi` 1. The
    // record is spread into a new object, so the caller's stays unchanged.
    this.copy(isMine || pi <= 1 ? record : { ...record, ...start, pi: 1 });

    // Comes after `copy`, which has just put the raw number, or undefined, into this field.
    this.cpl = record.cpl === 1;
    this.isWar = record.iw === 1;
    this.isSysCityWar = record.cf === 1;
    // The flags ask whether the key is there, the countdowns what it holds: a `delCd` of 0 sets
    // `isDel` with no time left.
    this.isDel = record.delCd !== undefined;
    this.isExt = record.extCd !== undefined;
    this.delCountdown = countdownOf(record.delCd);
    this.extCountdown = countdownOf(record.extCd);
    this.protection = countdownOf(record.pt);
    // A record without progress must not restart the clock on which the estimate rests.
    if (record.pg !== undefined) this.pgTimer = clock.date();
    if (record.pl !== undefined || record.pro !== undefined) this.pcdTimer = clock.date();

    this.takeName();
    this.takePlace(size);
    if (isMine) this.takeSite(start);
  }

  private takeName(): void {
    const { t } = this;
    const row = dotRowOf(t, t === ViewDotType.systemCity ? this.s : this.tid);
    const isCity = t === ViewDotType.playerCity;
    this.dotName = (isCity ? this.n : row?.name) ?? '';
    this.dotLv = (isCity ? this.lv : row?.level) ?? 0;
    if (t === ViewDotType.systemCity) this.dotLv = 0;
    else if (t === ViewDotType.mine) {
      // The site's name is taken before the name of the place is appended to `dotName`.
      this.mineShowName = this.dotName;
      this.dotName += WorldConfig.getPositionName(this.getPi() - 1);
    } else if (isLeagueBuilding(t)) {
      this.dotName = `${this.ln ?? ''}-${this.dotName}`;
      this.dotLv = 0;
      this.buildValueMax = row?.buildvalue ?? 0;
    }
  }

  private takePlace(size: number): void {
    this.rangeNum = size;
    this.mapPos = getMapPosCenter(this.x, this.y, size);
    const [width, height] = [size * WorldConfig.UNIT_WIDTH, size * WorldConfig.UNIT_HEIGHT];
    // The rectangle is refilled, not replaced, so `getViewRect` hands out the same object after
    // each update.
    assign(this.viewRect, { x: this.mapPos.x - width / 2, y: this.mapPos.y - height / 2, width, height });
  }

  private takeSite({ x, y }: Point): void {
    [this.mineShowX, this.mineShowY] = [x, y];
    // Every place of a site arrives at the same start tile and so at the same key, which ties them
    // together.
    this.mineShowDotKey = dotKeyOf(x, y);
    this.mineShowPos = getMapPosCenter(x, y, WorldConfig.mineRangeNum);
  }

  getIsDotPosIn(key: number): boolean {
    // A key is x times 1000 plus y, and the footprint runs from the start tile towards smaller x
    // and y. From 11, 21 with two tiles a side, 10020 gives 1 and 1 and is inside; 9020 gives 2
    // rows and is outside.
    const [rows, cols] = [this.x - Math.floor(key / 1000), this.y - (key % 1000)];
    return rows >= 0 && rows < this.rangeNum && cols >= 0 && cols < this.rangeNum;
  }

  getBuildValue(): number {
    const seconds = Math.floor((clock.date() - this.pgTimer) / 1000);
    // Only full seconds count: `pg` 50 and `sp` 2 give 70 after 10.9 seconds, if the maximum
    // allows it.
    return this.pg === undefined ? 0 : Math.floor(Math.min(this.buildValueMax, this.pg + seconds * (this.sp ?? 0)));
  }

  /** Prosperity by now. */
  getCdProsperity(): number {
    const perMinute = Math.trunc(Number(BuildConfig.getInitValue('reProTime')));
    const burnsBelow = Number(WorldConfig.getInitValue('firePercent'));
    // Minutes keep their fraction here, unlike the whole seconds of building progress.
    const minutes = (clock.date() - this.pcdTimer) / 60_000;
    return mended({ perMinute, burnsBelow }, this.getProsperity(), this.getProsperityMax(), minutes);
  }

  getType = () => this.t;
  getTid = () => this.tid ?? 0;
  getX = () => this.x;
  getY = () => this.y;
  getPi = () => this.pi ?? 1;
  getStartDotKey = () => this.startDotKey;
  getSid = () => this.s ?? 0;
  getMapPos = () => this.mapPos;
  getViewRect = () => this.viewRect;
  getLv = () => this.lv ?? 0;
  getName = () => this.n ?? '';
  getPlayerCityId = () => this.qq;
  getPlayerLv = () => this.al ?? 0;
  getAllianceId = () => this.lid;
  getAllianceName = () => this.ln;
  /** Which snowman it is, its event may tell later than the map. */
  getDotName = () => (this.t === ViewDotType.snowman ? dotRowOf(this.t, this.tid)?.name : this.dotName) ?? '';
  getDotLv = () => this.dotLv;
  getProsperity = () => this.pro ?? 0;
  getProsperityLv = () => this.plv ?? 0;
  getProsperityMax = () => this.pl ?? 0;
  getIsMeInMine = () => this.ie === 1;
  getMineOwnerId = () => this.oid;
  getMineShowName = () => this.mineShowName;
  getMineShowStartDotKey = () => this.mineShowDotKey;
  getMineShowPos = () => this.mineShowPos;
  getNpcDef = () => this.nps;
  getWallDef = () => this.d;
  getTaishouName = () => this.orn;
  getLeagueBuildId = () => this.lbid;
  getIsComplete = () => this.cpl;
  getIsDel = () => this.isDel;
  getIsExt = () => this.isExt;
  getBuildValueMax = () => this.buildValueMax;
  getMineShowDotKeys = () => footprintKeys(this.mineShowX, this.mineShowY, WorldConfig.mineRangeNum);
  /** Milliseconds left. */
  getDelCd = () => this.delCountdown.millisecondsLeft;
  getExtCd = () => this.extCountdown.millisecondsLeft;
  getProtectCd = () => this.protection.millisecondsLeft;
}
