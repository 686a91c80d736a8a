import { assign } from '#engine/assign.ts';
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsCamp as Camp,
  CentralPlainsPoint as Place,
  CentralPlainsPointState as PointState,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type {
  CentralPlainsCampVo,
  CentralPlainsPointVo,
  PlainsArmyRecord,
  PlainsHeroes,
  PlainsNews,
  PlainsReportRecord,
  PlainsUpdate,
} from '#modules/activity/centralPlains/messages.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { citizensOf, type Person, personOf } from '../../chat/people.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../../mail/fights.ts';
import { lineUpOf } from '../../pvp/arena/holders.ts';
import { powerOfHeroes } from '../../pvp/fighters.ts';
import { type Agenda, secondsUntil } from '../../world/Agenda.ts';

type Side = typeof Camp.red | typeof Camp.blue;

interface Unit {
  readonly uid: string;
  /** Absent: neutral troops. */
  readonly owner: Person | undefined;
  readonly i: number;
  readonly camp: Camp;
  readonly army: Army;
  readonly power: number;
  /** Troops that are left, by formation position. */
  troops: Map<number, number>;
  state: ArmyState;
  place: number;
  path: { k: number; v: number } | undefined;
  /** When it arrives, or can fight again, in seconds. */
  until: number;
}

interface Point {
  state: PointState;
  owner: Camp | undefined;
  until: number;
}

/** What a lord has done: battles, break-outs, victories, points taken, merit. */
export interface Deeds {
  bats: number;
  bos: number;
  k: number;
  cop: number;
  m: number;
}

/** Victories and merit of those who have fought, by their ids. */
export type Tally = Map<number, Pick<Deeds, 'k' | 'm'>>;

/** Lines of `match_message`. */
const News = { marches: 101, holds: 102, beats: 103, breaksOut: 104, takes: 105, revives: 106 } as const;

/** What the log calls them. */
const pointNames = ['', 'Upper Point', 'Middle Point', 'Lower Point'] as const;
const points = [Place.up, Place.mid, Place.down] as const;

/** Seconds: until two armies that have met fight, how long that takes, how long a point is held for a score, and of a death. */
const [meets, fights, holds, rests] = [5, 8, 15, 75] as const;
/** Lords of each camp, besides the one who plays, and armies of each. */
const [crowd, armies] = [8, 2] as const;
const [scoreOfHold, meritOfVictory, meritOfBattle] = [20, 600, 150] as const;
const [listed, logged] = [60, 40] as const;

/** Lords stand on the side that their id gives them, always the same. */
export const campOf = (id: number): Side => (id % 2 === 1 ? Camp.red : Camp.blue);

/** The made-up lords of a camp: about as strong as the lord who plays. */
const peersOf = ({ realm, record }: Lord, camp: Side): Person[] =>
  citizensOf(realm)
    .filter(({ id }) => campOf(id) === camp)
    .sort((a, b) => Math.abs(a.level - record.lv) - Math.abs(b.level - record.lv))
    .slice(0, crowd);

/** What came of a battle in which the lord did not fight. */
export function tallyWithout(lord: Lord): Tally {
  const luck = chanceFrom(lord.now);
  const peers = [...peersOf(lord, Camp.red), ...peersOf(lord, Camp.blue)];
  return new Map(
    peers.map(({ id }) => {
      const [k, lost] = [Math.floor(12 * luck()), Math.floor(6 * luck())];
      return [id, { k, m: k * meritOfVictory + (k + lost) * meritOfBattle }];
    }),
  );
}

/** One battle of the two camps, as one lord lives through it: all others are made up. */
export class Field {
  readonly deeds: Deeds = { bats: 0, bos: 0, k: 0, cop: 0, m: 0 };
  readonly reports: { readonly isOwn: boolean; readonly record: PlainsReportRecord }[] = [];
  readonly scores = { [Camp.red]: 0, [Camp.blue]: 0 };
  private readonly units: Unit[] = [];
  private readonly points = new Map<number, Point>(
    points.map((point) => [point, { state: PointState.wait, owner: undefined, until: 0 }]),
  );
  private readonly battles = { [Camp.red]: 0, [Camp.blue]: 0 };
  readonly tally: Tally = new Map();
  private readonly news: PlainsNews[] = [];
  /** What was not told yet. */
  private readonly changed = new Set<Unit>();
  private untold = 0;
  private isOver = false;
  readonly camp: Side;

  constructor(
    private readonly lord: Lord,
    private readonly agenda: Agenda,
    own: readonly { readonly i: number; readonly army: Army }[],
    private readonly tell: () => void,
  ) {
    this.camp = campOf(lord.record.id);
    const me = personOf(lord);
    for (const { i, army } of own) this.muster(me, i, this.camp, army);
    for (const camp of [Camp.red, Camp.blue] as const) this.musterOthers(camp);
    for (const point of points) this.guard(point);
    for (const unit of this.units) if (unit.owner && unit.owner !== me) this.lead(unit, 2 + 25 * lord.realm.chance());
  }

  // ---- who is there ----

  private add(owner: Person | undefined, i: number, camp: Camp, army: Army, place: number): Unit {
    const unit: Unit = {
      uid: `${owner?.id ?? 0}-${i}-${this.units.length}-${Math.floor(this.agenda.now)}`,
      owner,
      i,
      camp,
      army,
      place,
      power: powerOfHeroes(this.lord.tables, army),
      state: ArmyState.wait,
      path: undefined,
      until: 0,
      troops: new Map(army.units.map(({ pos, trp }) => [pos, trp])),
    };
    this.units.push(unit);
    return unit;
  }

  private muster(owner: Person, i: number, camp: Camp, army: Army): void {
    this.add(owner, i, camp, army, Place.home);
  }

  private musterOthers(camp: Side): void {
    const { lord } = this;
    for (const person of peersOf(lord, camp)) {
      const { id, name, head, level } = person;
      for (let i = 1; i <= armies; i++) {
        const army = madeUpArmy(lord.tables, lineUpOf(lord, id * 10 + i), level, { id, name, head, level });
        this.muster(person, i, camp, army);
      }
    }
  }

  /** Neutral troops hold each point at first. */
  private guard(point: number): void {
    const { tables, record } = this.lord;
    const groups = tables.rows('arena_npc').flatMap(({ monsters }) => monsters.split(';').map(Number));
    const nearest = groups.sort(
      (a, b) =>
        Math.abs(tables.number('npc_groups', a, 'npclevel') - record.lv * 0.6) -
        Math.abs(tables.number('npc_groups', b, 'npclevel') - record.lv * 0.6),
    );
    const unit = this.add(undefined, 0, Camp.npc, monsterArmy(tables, nearest[point] ?? nearest[0]), point);
    unit.state = ArmyState.shou;
  }

  private isOwn = (unit: Unit): boolean => unit.owner?.lord === this.lord;

  private at(point: number): Unit[] {
    return this.units.filter(({ place, state }) => place === point && state === ArmyState.shou);
  }

  // ---- marches ----

  /** A made-up lord sends an army out a little later. */
  private lead(unit: Unit, after: number): void {
    this.agenda.after(after, () => {
      if (this.isOver || unit.state !== ArmyState.wait) return;
      const target = points[Math.floor(this.lord.realm.chance() * points.length)] ?? Place.mid;
      this.march(unit, target);
    });
  }

  private march(unit: Unit, to: number): void {
    const isFromBase = unit.place === Place.home;
    const seconds = this.lord.tables.setting('match_init', isFromBase ? 'dispatch' : 'march');
    assign(unit, { state: ArmyState.walk, path: { k: unit.place, v: to }, until: this.agenda.now + seconds });
    if (isFromBase) this.write(News.marches, nameOf(unit), `Army ${unit.i}`, pointNames[to]);
    this.touch(unit);
    this.agenda.after(seconds, () => {
      if (this.isOver) return;
      assign(unit, { state: ArmyState.shou, place: to, path: undefined, until: 0 });
      this.touch(unit);
      this.look(to);
    });
  }

  private own(i: number, state: ArmyState): Unit {
    const unit = this.units.find((each) => this.isOwn(each) && each.i === i) ?? refuse(Reason.unknown);
    return unit.state === state ? unit : refuse(Reason.tooLate);
  }

  dispatch(i: number, to: number): void {
    if (!points.some((point) => point === to)) refuse(Reason.unknown);
    this.march(this.own(i, ArmyState.wait), to);
  }

  /** From a point at which the lord's camp is twice as strong as the other. */
  breakOut(i: number, to: number): void {
    const unit = this.own(i, ArmyState.shou);
    const from = unit.place;
    if (!points.some((point) => point === to) || Math.abs(to - from) !== 1) refuse(Reason.unknown);
    const standing = this.at(from);
    const mine = standing.filter(({ camp }) => camp === this.camp).length;
    const theirs = standing.filter(({ camp }) => camp !== this.camp && camp !== Camp.npc).length;
    const { state } = this.points.get(from) ?? refuse(Reason.unknown);
    if (state === PointState.fight || state === PointState.wait || 2 * theirs > mine) refuse(Reason.tooEarly);
    this.deeds.bos += 1;
    this.write(News.breaksOut, nameOf(unit), pointNames[from]);
    this.march(unit, to);
    this.look(from);
  }

  /** Coins that end the wait of a fallen army now. */
  reviveCost(i: number): number {
    const left = secondsUntil(this.own(i, ArmyState.death).until);
    return Math.ceil(left / this.lord.tables.setting('match_init', 'reviveCost'));
  }

  revive(i: number): void {
    const unit = this.own(i, ArmyState.death);
    this.rise(unit);
    this.write(News.revives, nameOf(unit), `Army ${i}`);
  }

  private rise(unit: Unit): void {
    unit.troops = new Map(unit.army.units.map(({ pos, trp }) => [pos, trp]));
    assign(unit, { state: ArmyState.wait, place: Place.home, until: 0 });
    this.touch(unit);
    if (!this.isOwn(unit)) this.lead(unit, 4 + 12 * this.lord.realm.chance());
  }

  // ---- points ----

  /** Who stands at a point has changed. */
  private look(place: number): void {
    const point = this.points.get(place);
    if (!point || this.isOver || point.state === PointState.match || point.state === PointState.fight) return;
    const camps = new Set(this.at(place).map(({ camp }) => camp));
    const [camp] = camps;
    if (camps.size > 1) {
      this.setPoint(place, PointState.match, meets, () => {
        this.setPoint(place, PointState.fight, fights, () => this.battle(place));
      });
    } else if (camp === undefined || camp === Camp.npc) this.setPoint(place, PointState.wait, 0);
    else if (point.owner !== camp || point.state !== PointState.capture) this.take(place, camp);
  }

  private setPoint(place: number, state: PointState, seconds: number, then?: () => void): void {
    const point = this.points.get(place);
    if (!point) return;
    const until = this.agenda.now + seconds;
    assign(point, { state, until });
    this.tell();
    if (then)
      this.agenda.after(seconds, () => {
        if (!this.isOver && point.state === state && point.until === until) then();
      });
  }

  private take(place: number, camp: Side): void {
    const point = this.points.get(place);
    if (!point) return;
    if (point.owner !== camp) {
      const [first] = this.at(place);
      point.owner = camp;
      if (this.at(place).some(this.isOwn)) this.deeds.cop += 1;
      if (first) this.write(News.takes, nameOf(first), pointNames[place], camp === Camp.red ? 'Red' : 'Blue');
    }
    this.hold(place, camp);
  }

  private hold(place: number, camp: Side): void {
    this.setPoint(place, PointState.capture, holds, () => {
      this.scores[camp] += scoreOfHold;
      for (const unit of this.at(place)) this.credit(unit, meritOfBattle);
      if (this.at(place).some((unit) => unit.camp === camp)) this.hold(place, camp);
      else this.setPoint(place, PointState.wait, 0);
    });
  }

  /** The first of the camp that came last fights one of those who were there. */
  private battle(place: number): void {
    const [defender, ...others] = this.at(place);
    const attacker = others.find(({ camp }) => camp !== defender?.camp);
    const point = this.points.get(place);
    if (point) point.state = PointState.wait;
    if (defender && attacker) this.clash(attacker, defender, place);
    this.look(place);
  }

  private clash(attacker: Unit, defender: Unit, place: number): void {
    const battle = fight(this.lord.realm, standing(attacker), standing(defender));
    for (const [unit, { units }] of [
      [attacker, battle.attacker],
      [defender, battle.defender],
    ] as const) {
      for (const { pos, left } of units) unit.troops.set(pos, left);
      if (unit.camp !== Camp.npc) this.battles[unit.camp] += 1;
      if (this.isOwn(unit)) this.deeds.bats += 1;
      this.credit(unit, meritOfBattle);
      this.touch(unit);
    }
    const [winner, loser] = battle.won ? [attacker, defender] : [defender, attacker];
    if (winner.camp !== Camp.npc) this.scores[winner.camp] += 10;
    this.credit(winner, meritOfVictory, 1);
    this.write(News.beats, nameOf(winner), nameOf(loser), pointNames[place]);
    this.fall(loser);
    this.report(attacker, defender, battle);
  }

  private credit(unit: Unit, merit: number, victories = 0): void {
    if (!unit.owner) return;
    const { k, m } = this.tally.get(unit.owner.id) ?? { k: 0, m: 0 };
    const sum = { k: k + victories, m: m + merit };
    this.tally.set(unit.owner.id, sum);
    if (this.isOwn(unit)) assign(this.deeds, sum);
  }

  private fall(unit: Unit): void {
    if (!unit.owner) {
      this.units.splice(this.units.indexOf(unit), 1);
      return;
    }
    const until = this.agenda.now + rests;
    assign(unit, { state: ArmyState.death, place: Place.home, until });
    this.agenda.after(rests, () => {
      if (!this.isOver && unit.state === ArmyState.death && unit.until === until) this.rise(unit);
    });
  }

  private report(attacker: Unit, defender: Unit, battle: ReturnType<typeof fight>): void {
    const isOwn = [attacker, defender].some(this.isOwn);
    const [blo, isuc] = [Number(!this.isOwn(defender)), Number(battle.won)];
    const sides = this.isOwn(defender) ? [defender, attacker] : [attacker, defender];
    const fill = sides.map(nameOf);
    const rps = {
      id: 0,
      ty: RpTargetType.CentralPlainsReport,
      st: this.lord.date,
      blo,
      isuc,
      fill,
      tid: templateOf(RpTargetType.CentralPlainsReport, battle.won === !!blo ? 'won' : 'lost'),
      tn: defender.army.name,
      f: [fightRecord(this.lord, battle, toldOf(attacker), toldOf(defender))],
    };
    const record = { ...sideOf('a', attacker), ...sideOf('d', defender), w: battle.won, rps };
    this.reports.unshift({ isOwn, record: record as PlainsReportRecord });
    // The lord's own battles stay.
    const oldest = this.reports.findLastIndex((each) => !each.isOwn);
    if (this.reports.length > listed && oldest >= 0) this.reports.splice(oldest, 1);
  }

  // ---- what is told ----

  private touch(unit: Unit): void {
    this.changed.add(unit);
    this.tell();
  }

  private write(k: number, ...v: (string | undefined)[]): void {
    this.news.unshift({ k, v: v.map((value) => value ?? '') });
    this.news.splice(logged);
    this.untold = Math.min(logged, this.untold + 1);
  }

  /** All, or what has changed since it was last asked for. */
  told(isAll: boolean): PlainsUpdate {
    const units = isAll ? this.units : [...this.changed];
    const msgs = isAll ? [...this.news] : this.news.slice(0, this.untold);
    this.changed.clear();
    this.untold = 0;
    return {
      camp: this.camp,
      ...this.deeds,
      pm: Object.fromEntries([...this.points].map(([place, point]) => [place, this.toldPoint(place, point)])),
      cm: { [Camp.red]: this.toldCamp(Camp.red), [Camp.blue]: this.toldCamp(Camp.blue) },
      as: Object.fromEntries(units.filter(({ owner }) => owner).map((unit) => [unit.uid, this.toldUnit(unit)])),
      ...((isAll || msgs.length > 0) && { msgs, a: !isAll }),
    };
  }

  private toldPoint(p: number, { state, owner, until }: Point): CentralPlainsPointVo {
    const standing = this.at(p);
    const count = (camp: Camp) => standing.filter((unit) => unit.camp === camp).length;
    const cac = { [Camp.red]: count(Camp.red), [Camp.blue]: count(Camp.blue), [Camp.npc]: count(Camp.npc) };
    return { p, s: state, ...(owner && { c: owner }), cd: secondsUntil(until), cac };
  }

  private toldCamp(camp: Side): CentralPlainsCampVo {
    const own = this.units.filter((unit) => unit.camp === camp);
    const best = own.map(({ owner }) => owner).sort((one, other) => this.victories(other) - this.victories(one))[0];
    const k = this.victories(best);
    return {
      ops: this.scores[camp],
      ac: own.length,
      bats: this.battles[camp],
      cac: own.filter(({ state }) => state === ArmyState.wait).length,
      ndac: own.filter(({ state }) => state !== ArmyState.death).length,
      ...(best && k > 0 && { k, n: best.name }),
    };
  }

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
      ...(this.isOwn(unit) && { hm: heroesTold(unit) }),
    };
  }

  private victories = (person: Person | undefined): number => this.tally.get(person?.id ?? 0)?.k ?? 0;

  end(): Side {
    this.isOver = true;
    return this.scores[Camp.red] >= this.scores[Camp.blue] ? Camp.red : Camp.blue;
  }
}

const nameOf = ({ owner, army }: Unit): string => owner?.name ?? army.name;

const toldOf = ({ owner, army }: Unit) => (owner?.lord ? sideOfLord(owner.lord) : sideOfArmy(army));

/** With the troops that it has left. */
const standing = ({ army, troops }: Unit): Army => ({
  ...army,
  units: army.units.map((unit) => ({ ...unit, trp: troops.get(unit.pos) ?? 0 })),
});

const heroesTold = ({ army, troops }: Unit): PlainsHeroes => heroesOf(army, troops);

export const heroesOf = ({ units }: Army, troops?: ReadonlyMap<number, number>): PlainsHeroes =>
  Object.fromEntries(
    units.map(({ pos, hid, star = 0, lvl = 1, trp }) => [
      pos,
      { i: hid, s: star, l: lvl, t: trp, dt: trp - (troops?.get(pos) ?? trp) },
    ]),
  );

function sideOf(side: 'a' | 'd', unit: Unit): Record<string, unknown> {
  const { owner, i, camp, army, troops } = unit;
  const told = owner
    ? { si: String(owner.id), idx: i, i: owner.head, v: owner.vip, l: camp === Camp.red ? 'Red' : 'Blue' }
    : { si: '', i: army.group, l: '' };
  const t = [...troops.values()].reduce((sum, left) => sum + left, 0);
  return Object.fromEntries(Object.entries({ ...told, n: nameOf(unit), t }).map(([key, value]) => [side + key, value]));
}
