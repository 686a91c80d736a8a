/*
 * Turns the state of a battle into what the client receives, either whole or as changes. Touched
 * armies and log lines gather here until they are asked for, and handing them out empties the
 * store. Points and camp totals are worked out afresh each time, so they need no record of
 * changes. When something is actually sent is left to the callback given at construction.
 */
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsCamp as Camp,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type {
  CentralPlainsCampVo,
  CentralPlainsPointVo,
  PlainsArmyRecord,
  PlainsNews,
  PlainsUpdate,
} from '#modules/activity/centralPlains/messages.ts';
import type { Person } from '../../chat/people.ts';
import { secondsUntil } from '../../world/Agenda.ts';
import type { Side } from './camps.ts';
import type { FieldState, Point } from './FieldState.ts';
import { heroesOf, type Unit } from './units.ts';

/** Lines of `match_message`. */
export const News = { marches: 101, holds: 102, beats: 103, breaksOut: 104, takes: 105, revives: 106 } as const;

/** Lines that the log keeps. */
const logged = 40;

/** What the lord's client is told of a battle. */
export class FieldNews {
  /**
   * Newest first, so the lines not yet told are at the front.
   */
  private readonly log: PlainsNews[] = [];
  /** Armies of which it was not told yet. */
  private readonly changed = new Set<Unit>();
  /** Lines of the log that it lacks. */
  private untold = 0;

  /** @param tell sends what has changed */
  constructor(
    private readonly state: FieldState,
    readonly tell: () => void,
  ) {}

  /**
   * Keeps the army itself and not a copy. What changes between the touch and the telling, such as
   * a fall right after a fight, is told as well.
   */
  touch(unit: Unit): void {
    this.changed.add(unit);
    this.tell();
  }

  /**
   * Asks for no sending by itself; the callers also touch an army or change a point.
   */
  write(k: number, ...v: (string | undefined)[]): void {
    this.log.unshift({ k, v: v.map((value) => value ?? '') });
    this.log.splice(logged);
    // Cannot exceed what the log holds: after 45 lines without a telling, 40 are untold.
    this.untold = Math.min(logged, this.untold + 1);
  }

  /** All, or what has changed since it was last asked for. */
  told(isAll: boolean): PlainsUpdate {
    const { camp, deeds, points } = this.state;
    // Copied before the set is cleared below, or the list would come out empty. A full answer
    // clears it too, so the next update starts from there.
    const units = isAll ? this.state.units : [...this.changed];
    const msgs = isAll ? [...this.log] : this.log.slice(0, this.untold);
    this.changed.clear();
    this.untold = 0;
    // Armies without an owner are not listed, though they do count at their points. Log lines
    // carry a mark that says whether they add to those already told or replace them.
    return {
      camp,
      ...deeds,
      pm: Object.fromEntries([...points].map(([place, point]) => [place, this.toldPoint(place, point)])),
      cm: { [Camp.red]: this.toldCamp(Camp.red), [Camp.blue]: this.toldCamp(Camp.blue) },
      as: Object.fromEntries(units.filter(({ owner }) => owner).map((unit) => [unit.uid, this.toldUnit(unit)])),
      ...((isAll || msgs.length > 0) && { msgs, a: !isAll }),
    };
  }

  private toldPoint(p: number, { state, owner, until }: Point): CentralPlainsPointVo {
    // Just armies that stand at the point count, not those walking to it.
    const standing = this.state.at(p);
    const count = (camp: Camp) => standing.filter((unit) => unit.camp === camp).length;
    const cac = { [Camp.red]: count(Camp.red), [Camp.blue]: count(Camp.blue), [Camp.npc]: count(Camp.npc) };
    return { p, s: state, ...(owner && { c: owner }), cd: secondsUntil(until), cac };
  }

  private toldCamp(camp: Side): CentralPlainsCampVo {
    const own = this.state.units.filter((unit) => unit.camp === camp);
    // A lord appears once for each of his armies, which does not matter as just the first is
    // taken. The sort works on a new list and leaves the order of the armies alone.
    const best = own.map(({ owner }) => owner).sort((one, other) => this.victories(other) - this.victories(one))[0];
    const k = this.victories(best);
    return {
      ops: this.state.scores[camp],
      ac: own.length,
      bats: this.state.battles[camp],
      cac: own.filter(({ state }) => state === ArmyState.wait).length,
      ndac: own.filter(({ state }) => state !== ArmyState.death).length,
      ...(best && k > 0 && { k, n: best.name }),
    };
  }

  /**
   * Heroes and their remaining troops are told for the lord's own armies alone; for others the
   * client gets the power and the whereabouts.
   */
  private toldUnit(unit: Unit): PlainsArmyRecord {
    const { uid, i, camp: c, state: s, place: p, path, until, power: sc } = unit;
    return {
      uid,
      i,
      c,
      s,
      p,
      sc,
      cd: secondsUntil(until),
      ...(path && { path }),
      ...(this.state.isOwn(unit) && { hm: heroesOf(unit.army, unit.troops) }),
    };
  }

  /**
   * Zero for nobody and for those who have not yet earned anything.
   */
  private victories = (person: Person | undefined): number => this.state.tally.get(person?.id ?? 0)?.k ?? 0;
}
