/*
 * Plays out one battle over numbered points as appointments on the lord's agenda. Armies walk to a
 * point, and each arrival or departure makes the point judge anew who stands there: one camp alone
 * holds it for score, several camps count down to a fight. The outcome goes into the shared state,
 * from which the news and the reports are drawn. The loser either returns to base after a rest or,
 * without an owner, leaves the battle. Appointments are not cancelled; each checks on its turn
 * whether it still applies, and ending the battle makes those left do nothing.
 */
import { assign } from '#engine/assign.ts';
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsCamp as Camp,
  CentralPlainsPoint as Place,
  CentralPlainsPointState as PointState,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { type Agenda, secondsUntil } from '../../world/Agenda.ts';
import { meritOfBattle, meritOfVictory, type Side } from './camps.ts';
import { FieldNews, News } from './FieldNews.ts';
import { FieldReports } from './FieldReports.ts';
import { FieldState } from './FieldState.ts';
import { muster, nameOf, points, standing, type Unit } from './units.ts';

/** What the log calls them. */
const pointNames = ['', 'Upper Point', 'Middle Point', 'Lower Point'] as const;

/** Seconds until two armies that have met fight. */
const meets = 5;
/** Seconds that their fight takes. */
const fights = 8;
/** Seconds that a camp holds a point for each score. */
const holds = 15;
/**
 * Paid per full period of holding: 45 unbroken seconds bring a camp 3 * 20 = 60.
 */
const scoreOfHold = 20;
/** Seconds until a fallen army is back. */
const rests = 75;

/** One battle of the two camps, as one lord lives through it: all others are made up. */
export class Field {
  readonly state: FieldState;
  readonly news: FieldNews;
  readonly reports: FieldReports;

  constructor(
    private readonly lord: Lord,
    private readonly agenda: Agenda,
    own: readonly { readonly i: number; readonly army: Army }[],
    tell: () => void,
  ) {
    // The state comes first, because the news and the reports both read from it.
    this.state = new FieldState(lord, muster(lord, own, agenda.now));
    this.news = new FieldNews(this.state, tell);
    this.reports = new FieldReports(this.state);
    // Armies without an owner get no marching orders, and the lord's own wait for his.
    for (const unit of this.state.units)
      if (unit.owner && !this.state.isOwn(unit)) this.lead(unit, 2 + 25 * lord.realm.chance());
  }

  // ---- marches ----

  /** A made-up lord sends an army out a little later. */
  private lead(unit: Unit, after: number): void {
    this.agenda.after(after, () => {
      // The army may have been given another state, or the battle may have ended, since this was
      // planned.
      if (this.state.isOver || unit.state !== ArmyState.wait) return;
      // With three points, a chance of 0.5 gives 1.5, rounded down to index 1.
      const target = points[Math.floor(this.lord.realm.chance() * points.length)] ?? Place.mid;
      this.march(unit, target);
    });
  }

  private march(unit: Unit, to: number): void {
    // Read before the army changes: the start decides both which walking time applies and whether
    // the log mentions the march.
    const isFromBase = unit.place === Place.home;
    const seconds = this.lord.tables.setting('match_init', isFromBase ? 'dispatch' : 'march');
    // The place stays the old one during the walk. The state alone takes the army out of the count
    // at its point.
    assign(unit, { state: ArmyState.walk, path: { k: unit.place, v: to }, until: this.agenda.now + seconds });
    if (isFromBase) this.news.write(News.marches, nameOf(unit), `Army ${unit.i}`, pointNames[to]);
    this.news.touch(unit);
    // Arrival need not check the army's state: orders, fights and revival each require a state
    // other than walking, so nothing else changes it on the way.
    this.agenda.after(seconds, () => {
      if (this.state.isOver) return;
      assign(unit, { state: ArmyState.shou, place: to, path: undefined, until: 0 });
      this.news.touch(unit);
      this.look(to);
    });
  }

  dispatch(i: number, to: number): void {
    if (!points.some((point) => point === to)) refuse(Reason.unknown);
    this.march(this.state.own(i, ArmyState.wait), to);
  }

  /** From a point at which the lord's camp is twice as strong as the other. */
  breakOut(i: number, to: number): void {
    // Refuses unless the army stands at a point, so the place below is a point and not the base.
    const unit = this.state.own(i, ArmyState.shou);
    const from = unit.place;
    // Neighbours differ by one: from 1 to 2 is allowed, from 1 to 3 is not.
    if (!points.some((point) => point === to) || Math.abs(to - from) !== 1) refuse(Reason.unknown);
    const standing = this.state.at(from);
    const mine = standing.filter(({ camp }) => camp === this.state.camp).length;
    const theirs = standing.filter(({ camp }) => camp !== this.state.camp && camp !== Camp.npc).length;
    const { state } = this.state.points.get(from) ?? refuse(Reason.unknown);
    // Four against two may leave, three against two may not. Leaving is possible while the armies
    // have merely met, but no longer once they fight.
    if (state === PointState.fight || state === PointState.wait || 2 * theirs > mine) refuse(Reason.tooEarly);
    this.state.deeds.bos += 1;
    this.news.write(News.breaksOut, nameOf(unit), pointNames[from]);
    // The march must come before the look: it sets the army walking, so the look counts just those
    // who remain. If nobody does, the holding ends.
    this.march(unit, to);
    this.look(from);
  }

  /** Coins that end the wait of a fallen army now. */
  reviveCost(i: number): number {
    // Refuses an army that is not fallen, so the price can be asked before anything is paid.
    const left = secondsUntil(this.state.own(i, ArmyState.death).until);
    // A started unit costs a full coin: with 75 seconds left and a setting of 10, the price is 8.
    return Math.ceil(left / this.lord.tables.setting('match_init', 'reviveCost'));
  }

  /**
   * Takes no payment itself; the caller does that first. The return planned when the army fell
   * later finds it changed and does nothing.
   */
  revive(i: number): void {
    const unit = this.state.own(i, ArmyState.death);
    this.rise(unit);
    this.news.write(News.revives, nameOf(unit), `Army ${i}`);
  }

  private rise(unit: Unit): void {
    // Full strength again, copied from the army's own list, since fights overwrite this map.
    unit.troops = new Map(unit.army.units.map(({ pos, trp }) => [pos, trp]));
    assign(unit, { state: ArmyState.wait, place: Place.home, until: 0 });
    this.news.touch(unit);
    if (!this.state.isOwn(unit)) this.lead(unit, 4 + 12 * this.lord.realm.chance());
  }

  // ---- points ----

  /** Who stands at a point has changed. */
  private look(place: number): void {
    const point = this.state.points.get(place);
    // A countdown or fight that has begun runs to its end, so a late arrival does not restart it.
    // The battle looks again afterwards and then counts the newcomers.
    if (!point || this.state.isOver || point.state === PointState.match || point.state === PointState.fight) return;
    const camps = new Set(this.state.at(place).map(({ camp }) => camp));
    const [camp] = camps;
    if (camps.size > 1) {
      // Two steps, 5 and then 8 seconds: the fight is settled 13 seconds after the camps meet.
      this.setPoint(place, PointState.match, meets, () => {
        this.setPoint(place, PointState.fight, fights, () => this.battle(place));
      });
    } else if (camp === undefined || camp === Camp.npc) this.setPoint(place, PointState.wait, 0);
    else if (point.owner !== camp || point.state !== PointState.capture) this.take(place, camp);
  }

  private setPoint(place: number, state: PointState, seconds: number, then?: () => void): void {
    const point = this.state.points.get(place);
    if (!point) return;
    // The end time also serves as a mark of this very step. If the point has since moved to
    // another state or end time, the planned continuation lapses.
    const until = this.agenda.now + seconds;
    assign(point, { state, until });
    this.news.tell();
    if (then)
      this.agenda.after(seconds, () => {
        if (!this.state.isOver && point.state === state && point.until === until) then();
      });
  }

  /**
   * Reached when the camp is not already holding the point, so a further army of the same camp
   * does not restart its 15 seconds.
   */
  private take(place: number, camp: Side): void {
    const point = this.state.points.get(place);
    if (!point) return;
    // The owner stays on record when a point empties. A camp that returns to its own point
    // therefore gets no new capture in the deeds or the log.
    if (point.owner !== camp) {
      const [first] = this.state.at(place);
      point.owner = camp;
      if (this.state.at(place).some(this.state.isOwn)) this.state.deeds.cop += 1;
      if (first) this.news.write(News.takes, nameOf(first), pointNames[place], camp === Camp.red ? 'Red' : 'Blue');
    }
    this.hold(place, camp);
  }

  /**
   * Plans itself again for as long as the camp has an army there. A foe's arrival changes the
   * point's state, and the running period then pays nothing.
   */
  private hold(place: number, camp: Side): void {
    this.setPoint(place, PointState.capture, holds, () => {
      this.state.scores[camp] += scoreOfHold;
      for (const unit of this.state.at(place)) this.state.credit(unit, meritOfBattle);
      if (this.state.at(place).some((unit) => unit.camp === camp)) this.hold(place, camp);
      else this.setPoint(place, PointState.wait, 0);
    });
  }

  /** The first of the camp that came last fights one of those who were there. */
  private battle(place: number): void {
    const [defender, ...others] = this.state.at(place);
    const attacker = others.find(({ camp }) => camp !== defender?.camp);
    const point = this.state.points.get(place);
    // Needed before the look below, which ignores a point that is still fighting. Without it the
    // point would stay stuck after its first fight.
    if (point) point.state = PointState.wait;
    // A camp may have left during the countdown. Then nobody fights, and the look decides what
    // follows.
    if (defender && attacker) this.clash(attacker, defender, place);
    this.look(place);
  }

  private clash(attacker: Unit, defender: Unit, place: number): void {
    const battle = fight(this.lord.realm, standing(attacker), standing(defender));
    for (const [unit, { units }] of [
      [attacker, battle.attacker],
      [defender, battle.defender],
    ] as const) {
      // Losses last: the winner goes into its next fight with what is left at each position.
      for (const { pos, left } of units) unit.troops.set(pos, left);
      if (unit.camp !== Camp.npc) this.state.battles[unit.camp] += 1;
      if (this.state.isOwn(unit)) this.state.deeds.bats += 1;
      this.state.credit(unit, meritOfBattle);
      this.news.touch(unit);
    }
    const [winner, loser] = battle.won ? [attacker, defender] : [defender, attacker];
    if (winner.camp !== Camp.npc) this.state.scores[winner.camp] += 10;
    // Comes on top of the merit for the battle: the winner's lord gains 150 + 600 = 750, the
    // loser's 150.
    this.state.credit(winner, meritOfVictory, 1);
    this.news.write(News.beats, nameOf(winner), nameOf(loser), pointNames[place]);
    // Falling leaves the troop counts alone, so the report that follows can still add up the
    // survivors.
    this.fall(loser);
    this.reports.add(attacker, defender, battle);
  }

  private fall(unit: Unit): void {
    if (!unit.owner) {
      // Removed for good from the shared list; a later look no longer finds it.
      this.state.units.splice(this.state.units.indexOf(unit), 1);
      return;
    }
    // An army that falls at 100 is due at 175. If it is revived and falls again at 140, it is due
    // at 215, and the appointment at 175 does nothing.
    const until = this.agenda.now + rests;
    assign(unit, { state: ArmyState.death, place: Place.home, until });
    this.agenda.after(rests, () => {
      if (!this.state.isOver && unit.state === ArmyState.death && unit.until === until) this.rise(unit);
    });
  }

  end(): Side {
    // Stops marches, countdowns, holdings and returns that are still on the agenda. A tie goes to
    // red.
    this.state.isOver = true;
    const { scores } = this.state;
    return scores[Camp.red] >= scores[Camp.blue] ? Camp.red : Camp.blue;
  }
}
