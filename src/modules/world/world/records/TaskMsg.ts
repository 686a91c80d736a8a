/*
 * Keeps an army's state between two messages of the server, so that its load and building progress
 * can be estimated without asking again. The constructor and later messages both go through
 * `update`, which copies the record first and then refreshes the derived fields in the order in
 * which they depend on each other. Gathering and building each have their own start time, and an
 * estimate is the last amount told plus whole seconds times the rate. The getters return stored
 * values, so `updateCarry` and `updateBuildValue` have to run before newer amounts can be read.
 */
import { type Pair, toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ResourceRow } from '#common/items/ItemRow.ts';
import { PushUtils } from '#common/notifications/PushUtils.ts';
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { dotRowOf, isLeagueBuilding } from '../mapObjects.ts';
import { TaskState } from '../WorldEnums.ts';
import { timedCopyOf } from './copyOf.ts';
import type { TaskRecord } from './wire.ts';

const secondsSince = (time: number) => Math.floor((clock.date() - time) / 1000);

/** An army of the player that is out in the world. */
export class TaskMsg extends timedCopyOf<Omit<TaskRecord, 'mc'>>() {
  /** Positions and their heroes. */
  heros: readonly Pair[] = [];
  /** The resource that it gathers, how much of it in a second, by now, and at most. */
  carryRes = 0;
  mc = 0;
  carry = 0;
  carryMax = 0;
  /** Progress of the alliance's building that it works on. */
  buildValue = 0;
  buildValueMax = 0;
  private pgTimer = 0;
  private collectTimer = 0;

  constructor(record: TaskRecord) {
    super();
    this.update(record);
  }

  /**
   * `mc` is split off so that `copy` neither overwrites nor clears it: the field holds an amount
   * per second, and a record without `mc` leaves the last rate standing.
   */
  update({ mc, ...record }: TaskRecord): void {
    const row = dotRowOf(record.tt, record.tid);
    const building = isLeagueBuilding(record.tt) ? row : undefined;
    this.copy(building ? { ...record, tn: building.name } : record);
    // Has to be set before `updateBuildValue` below, which caps the progress at it.
    if (building) this.buildValueMax = building.buildvalue ?? 0;
    if (row && (this.tt === ViewDotType.mine || this.tt === ViewDotType.leagueMine)) this.carryRes = row.type ?? 0;
    if (record.a !== undefined) this.heros = toPairList(record.a);

    if (record.pg !== undefined) this.pgTimer = clock.date();
    this.updateBuildValue();
    if (mc !== undefined) {
      // A site's rate is told by the hour, so 3600 becomes 1 a second.
      this.mc = this.t === WorldTaskType.mine ? mc / 3600 : mc;
      this.collectTimer = clock.date();
      this.updateCarry();
    }
    // Reads `heros` and `carryRes`, so both must be up to date by now.
    if (this.s === TaskState.collection) this.initCarryMax();
    if (record.cd !== undefined) this.updateTipsPushBack();
  }

  updateCarry(): void {
    // With `mob` 10 and a rate of 1, 5.5 seconds give 15. If the last record had no `mob`, `carry`
    // keeps its value.
    if (this.mob !== undefined) this.carry = Math.floor(this.mob + secondsSince(this.collectTimer) * this.mc);
  }

  initCarryMax(): void {
    const heroes = this.heros.flatMap(({ v }) => modelOf(ControllerConst.Hero)?.getHeroById(v) ?? []);
    const capacity = HeroUtils.getArmyCarry(heroes.reduce((sum, hero) => sum + HeroUtils.getHeroCarry(hero), 0));
    // A missing or zero `load` counts as 1, which avoids a division by zero.
    this.carryMax = Math.floor(capacity / (ItemConfig.getItemData<ResourceRow>(this.carryRes)?.load || 1));
  }

  updateBuildValue(): void {
    if (this.pg === undefined) return;
    // A `pg` of 100 with `spd` 2 gives 160 after 30.9 seconds, unless the maximum is lower.
    this.buildValue = Math.floor(Math.min(this.buildValueMax, this.pg + secondsSince(this.pgTimer) * (this.spd ?? 0)));
  }

  /** Has the device tell the player when the army is home. */
  updateTipsPushBack(): void {
    if (this.s !== TaskState.back) return;
    const { left } = this.countdown;
    if (left > 0) PushUtils.setBackTeamAlarmNotif(this.u, left);
    else PushUtils.delBackTeamAlarmNotif(this.u);
  }

  getType = () => this.t;
  getUuid = () => this.u;
  getState = () => this.s;
  getTargetX = () => this.tx;
  getTargetY = () => this.ty;
  getTargetType = () => this.tt;
  getTargetName = () => this.tn;
  getTargetLv = () => this.lv;
  getTid = () => this.tid;
  getHeroIds = () => this.a;
  getCt = () => this.ct;
  getCarry = () => this.carry;
  getCarryMax = () => this.carryMax;
  getBuildValue = () => this.buildValue;
  getBuildPercent = () => (this.buildValueMax > 0 ? this.buildValue / this.buildValueMax : 0);
  /** The troops with which a hero set out. */
  getTtrp = (hero: number): number => this.ttrp?.find(({ k }) => k === hero)?.v ?? 0;
}
