/*
 * Holds the facts of one battle that the field changes and that news and reports read. It decides
 * nothing about the course of the battle; it answers who stands where and keeps merit and
 * victories in step. Deeds and tally are also handed to the activity, so they are changed in
 * place.
 */
import { assign } from '#engine/assign.ts';
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsCamp as Camp,
  CentralPlainsPointState as PointState,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { campOf, type Deeds, type Side, type Tally } from './camps.ts';
import { points, type Unit } from './units.ts';

/**
 * The owner outlasts the holding, and a time of 0 means that nothing has been planned yet.
 */
export interface Point {
  state: PointState;
  owner: Camp | undefined;
  until: number;
}

/** Who stands where in a battle, and what the camps and their lords have reached. */
export class FieldState {
  readonly deeds: Deeds = { bats: 0, bos: 0, k: 0, cop: 0, m: 0 };
  readonly scores = { [Camp.red]: 0, [Camp.blue]: 0 };
  readonly battles = { [Camp.red]: 0, [Camp.blue]: 0 };
  readonly tally: Tally = new Map();
  readonly points = new Map<number, Point>(
    points.map((point) => [point, { state: PointState.wait, owner: undefined, until: 0 }]),
  );
  readonly camp: Side;
  isOver = false;

  constructor(
    readonly lord: Lord,
    readonly units: Unit[],
  ) {
    this.camp = campOf(lord.record.id);
  }

  /**
   * An arrow function, because it is passed on without its object. An army without an owner is not
   * the lord's.
   */
  readonly isOwn = (unit: Unit): boolean => unit.owner?.lord === this.lord;

  /**
   * Keeps the order of the list, by which a battle picks its defender and attacker.
   */
  at(point: number): Unit[] {
    return this.units.filter(({ place, state }) => place === point && state === ArmyState.shou);
  }

  /** The lord's army of that number, if that is its state. */
  own(i: number, state: ArmyState): Unit {
    // A number he does not have is unknown; an army of his in another state is too late.
    const unit = this.units.find((each) => this.isOwn(each) && each.i === i) ?? refuse(Reason.unknown);
    return unit.state === state ? unit : refuse(Reason.tooLate);
  }

  credit(unit: Unit, merit: number, victories = 0): void {
    if (!unit.owner) return;
    const { k, m } = this.tally.get(unit.owner.id) ?? { k: 0, m: 0 };
    const sum = { k: k + victories, m: m + merit };
    this.tally.set(unit.owner.id, sum);
    // Totals and not increments: the deeds repeat the lord's entry in the tally, summed over all
    // his armies.
    if (this.isOwn(unit)) assign(this.deeds, sum);
  }
}
