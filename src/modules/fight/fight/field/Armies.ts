import type { Point } from '#framework/kit/MathUtils.ts';
import { FightConfig } from '../FightConfig.ts';
import { FightInfluence } from '../FightConst.ts';
import { elbowRoom, FightRelate, type Walker } from './FightRelate.ts';
import { directionTo, distance, pointAt, stepTowards } from './geometry.ts';
import { columnOf, getEnemyInFluence, isFrontRow, slotOf } from './slots.ts';

/**
 * The units of both sides: whom each one attacks, and where it walks to do so. The scene walks its figures by these
 * rules, and the local server its fighters, so that it knows when they can strike.
 */
export class Armies<Unit extends Walker> {
  /** The lower left side first, each by position. */
  all: readonly Unit[] = [];
  /** Units by position, the lower left side first: the order in which crowding is looked for. */
  private byPosition: readonly Unit[] = [];
  private readonly bySlot: (Unit | undefined)[] = [];
  private relates = new Map<Walker, FightRelate>();

  add(unit: Unit): void {
    this.bySlot[slotOf(unit)] = unit;
    this.all = this.bySlot.filter((each) => each !== undefined);
    this.byPosition = this.all.toSorted((a, b) => a.pos - b.pos);
  }

  getHero(influence: FightInfluence, pos: number): Unit | undefined {
    return pos >= 1 && pos <= FightConfig.matrixMax ? this.bySlot[slotOf({ influence, pos })] : undefined;
  }

  findTarget(side: FightInfluence, pos: number): Unit | undefined {
    for (const tried of FightConfig.findTargetPoses(pos)) {
      const enemy = this.getHero(getEnemyInFluence(side), tried);
      if (enemy?.alive) return enemy;
    }
    return undefined;
  }

  /** To be called at the start, and when a unit has died or come back. */
  updateFRelate(): void {
    const front = this.all.filter(({ alive, pos }) => alive && isFrontRow(pos));
    const aimingAt = (target: Unit) => front.filter(({ influence, pos }) => this.findTarget(influence, pos) === target);
    this.relates = new Map();
    for (const unit of front) {
      const target = this.findTarget(unit.influence, unit.pos);
      if (target) this.relates.set(unit, new FightRelate(unit, target, aimingAt(target), aimingAt(unit)));
    }
  }

  /** Where a unit heads with its next step of that length; nothing if it can strike from where it stands. */
  destinationOf(unit: Walker, step: number): Point | undefined {
    const target = this.findTarget(unit.influence, unit.pos);
    if (!target || (!isFrontRow(unit.pos) && distance(unit, target) <= unit.atkRange)) return undefined;
    const relate = this.relates.get(unit);
    if (relate) {
      const point = relate.initTargetInfo();
      const isAlone = relate.getAtkMeNum() === 0 && relate.getMyTeamNum() === 1;
      return (isAlone && this.getFrontMutexPos(point, unit, relate.tarHero)) || point;
    }
    const aside = 30 * (columnOf(target.pos) - columnOf(unit.pos));
    const point = pointAt(target, unit.influence === FightInfluence.LD ? 135 + aside : 315 - aside, unit.atkRange);
    return this.getAfterMutexPos(stepTowards(unit, point, step), unit, target) ?? point;
  }

  /** If somebody stands too near the point: one that keeps clear of him and is as far from the target. */
  getFrontMutexPos(point: Point, unit: Walker, target: Walker, fromPos = 1): Point | undefined {
    const isInTheWay = (other: Unit) =>
      other.alive && other.pos >= fromPos && other !== unit && other !== target && distance(other, point) < elbowRoom;
    const other = this.byPosition.find(isInTheWay);
    if (!other) return undefined;
    const pushed = pointAt(other, directionTo(other, point), elbowRoom);
    return pointAt(target, directionTo(target, pushed), distance(point, target));
  }

  /** The same, where only the back rows count. */
  getAfterMutexPos(point: Point, unit: Walker, target: Walker): Point | undefined {
    return this.getFrontMutexPos(point, unit, target, FightConfig.matrixCol + 1);
  }
}
