import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import type { BoatRecord, BoatUpdate, RowerRecord, Spot } from '#modules/modes/boat/messages.ts';
import type { Column, Setting } from '#resource/tables/src/ids/columns.ts';
import { contendersOf, type ServerEntry } from '../../../account/servers.ts';
import { type Chance, chanceFrom, oneOf, sample } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Realm } from '../../../core/Realm.ts';
import { citizensOf, type Person, perRealm } from '../../chat/people.ts';
import { type River, upstream, Vessel } from './Vessel.ts';

/** Milliseconds for which a race is open. */
const length = 300_000;
/** Milliseconds from one opening to the next. */
const cycle = 600_000;
export const seats = 3;
/** Crews of the lobby. */
const waiting = 7;
/** Crews that race by themselves. */
const rivals = 19;
/** Milliseconds between the starts of these crews. */
const stagger = 9000;
/** Milliseconds between two thoughts of those who steer them. */
const thought = 2500;

export interface Crew {
  /** The first of them is the captain. */
  rowers: Person[];
  readonly server: ServerEntry;
  vessel?: Vessel | undefined;
  /** When it rowed out or will do so by itself. */
  started: number;
  /** When its captain thinks of the rudder next, if no lord does. */
  thinks: number;
}

interface Result {
  readonly rowers: readonly Person[];
  readonly server: ServerEntry;
  /** Seconds. */
  readonly t: number;
}

export const captainOf = ({ rowers }: Crew): number => rowers[0]?.id ?? 0;
export const lordsOf = ({ rowers }: Crew): Lord[] => rowers.flatMap(({ lord }) => lord ?? []);

/** The citizens to whom the race is open. */
export const citizensIn = (realm: Realm): Person[] =>
  citizensOf(realm).filter(({ level }) => level >= realm.tables.setting('dragonboat_init', 'boatLv'));

/** One race of a server: its crews, its river and its results. It moves on with `advance`. */
export class Race {
  readonly crews = new Map<number, Crew>();
  readonly river: River & { readonly pieces: readonly number[] };
  /** Two of its corners. */
  private readonly startBox: readonly Spot[];
  dumplings: readonly Spot[];
  readonly results: Result[] = [];
  /** A made-up captain has asked for rowers in the chat. */
  hasInvited = false;
  private readonly chance: Chance;

  constructor(
    readonly realm: Realm,
    readonly number: number,
    public opens: number,
  ) {
    const { tables } = realm;
    this.chance = chanceFrom(number + 31);
    const course = oneOf(tables.rows('dragonboat_map'), this.chance);
    const spots = (column: Column<'dragonboat_map'>) => spotsOf(String(course?.[column] ?? ''));
    const boxOf = (key: Setting<'dragonboat_init'>) =>
      spotsOf(tables.text('dragonboat_init', key, 'value').replace(',', ';'));
    const finish = Math.max(...boxOf('finishCoo').map(({ y }) => y));
    this.startBox = boxOf('starCoo');
    const pieces = [0, 1, 2].map(() => Math.floor(this.chance() * 2));
    this.river = { barrels: spots('brl'), speed: tables.setting('dragonboat_init', 'speed'), finish, pieces };
    this.dumplings = spots('rl');
    this.gather();
  }

  get isOpen(): boolean {
    return clock.date() >= this.opens && clock.date() < this.closes;
  }

  get closes(): number {
    return this.opens + length;
  }

  /** Whether a boat that rows out after a while comes home before the race closes, if no rival stops it. */
  hasTimeToRow(wait = 0): boolean {
    return clock.date() + wait + this.longestRun <= this.closes;
  }

  /** Milliseconds that a boat needs upstream where most barrels lie in its way. */
  private get longestRun(): number {
    const [from = { x: 0, y: 0 }, to = from] = this.startBox;
    const runs = Array.from({ length: 1 + (to.x - from.x) / 10 }, (_, lane) => {
      const boat = new Vessel(this.river, { x: from.x + 10 * lane, y: (from.y + to.y) / 2 }, 0);
      while (boat.arrived === undefined) boat.goOn();
      return boat.arrived;
    });
    return Math.max(...runs);
  }

  /** Crews of all servers; those of the lords' own that wait have a free seat. */
  private gather(): void {
    const people = sample(citizensIn(this.realm), waiting * 2 + rivals * 2, this.chance);
    const servers = contendersOf(this.realm.server);
    for (let at = 0; at < waiting; at++) this.enter(people.splice(0, 1 + (at % 2)));
    for (let at = 0; at < rivals; at++) {
      const crew = this.enter(people.splice(0, 1 + (at % 3 > 0 ? 1 : 0)), servers[at % servers.length]);
      crew.started = this.opens + at * stagger;
    }
  }

  enter(rowers: Person[], server = this.realm.server): Crew {
    const crew: Crew = { rowers, server, started: Number.POSITIVE_INFINITY, thinks: 0 };
    this.crews.set(captainOf(crew), crew);
    return crew;
  }

  crewOf = ({ record: { id } }: Lord): Crew | undefined =>
    [...this.crews.values()].find(({ rowers }) => rowers.some((each) => each.id === id));

  start(crew: Crew, now = clock.date()): void {
    const [from = { x: 0, y: 0 }, to = from] = this.startBox;
    const bow = { x: Math.round(from.x + this.chance() * (to.x - from.x)), y: (from.y + to.y) / 2 };
    crew.started = now;
    crew.thinks = now + thought;
    crew.vessel = new Vessel(this.river, bow, now);
  }

  /** Brings all boats up to the present, or to the end. Gives the crews whose boats have changed by themselves, and who came home. */
  advance(): { changed: Set<Crew>; home: Result[] } {
    const now = Math.min(clock.date(), this.closes);
    const [changed, home] = [new Set<Crew>(), [] as Result[]];
    for (const crew of this.crews.values()) {
      if (!crew.vessel && crew.started <= now) {
        this.start(crew, crew.started);
        changed.add(crew);
      }
      const { vessel } = crew;
      const steers = !crew.rowers[0]?.lord;
      while (vessel && vessel.arrived === undefined && Math.min(vessel.next, steers ? crew.thinks : now + 1) <= now) {
        if (vessel.next <= crew.thinks || !steers) vessel.goOn();
        else this.think(crew, vessel);
        changed.add(crew);
      }
      if (vessel?.arrived === undefined) continue;
      const t = Math.round((vessel.arrived - crew.started) / 1000);
      changed.delete(crew);
      home.push({ rowers: [...crew.rowers], server: crew.server, t });
      assign(crew, { vessel: undefined, started: Number.POSITIVE_INFINITY });
    }
    this.results.push(...home);
    return { changed, home };
  }

  /** A made-up captain keeps upstream, and away from barrels and banks. */
  private think(crew: Crew, vessel: Vessel): void {
    const now = crew.thinks;
    const { x } = vessel.placeAt(now);
    const inwards = x < 810 ? 1 : -1;
    const off = vessel.heading - upstream;
    if (off !== 0) vessel.turn(off > 0 ? -1 : 1, now);
    else if (vessel.barrelsAhead().some(({ far }) => far < 260)) vessel.turn(inwards, now);
    crew.thinks = now + thought;
  }

  /** A boat as all see it. */
  boatOf(crew: Crew): BoatRecord | undefined {
    const [captain] = crew.rowers;
    return (
      crew.vessel &&
      captain && {
        tid: captain.id,
        sid: crew.server.id,
        n: captain.name,
        s: crew.rowers.length,
        ...crew.vessel.told(clock.date()),
      }
    );
  }

  // ---- places ----

  places(): Required<Pick<BoatUpdate, 'prs' | 'srs'>> {
    const best = this.results.toSorted((a, b) => a.t - b.t);
    const placed = new Set<number>();
    // Only the best race of each counts.
    const crews = best.flatMap(({ rowers, t }) => {
      const others = rowers.filter(({ id }) => !placed.has(id));
      for (const { id } of others) placed.add(id);
      return others.length > 0 ? { rowers: others, t } : [];
    });
    // Of several results of a server the last one stays, which is its best.
    const byServer = new Map(best.toReversed().map(({ server, t }) => [server.name, t]));
    return {
      prs: crews.flatMap(({ rowers, t }, at) => rowers.map(({ id, name }) => ({ i: id, r: at + 1, n: name, t }))),
      srs: [...byServer].sort(([, a], [, b]) => a - b).map(([n, t], at) => ({ r: at + 1, n, t })),
    };
  }

  /** The places of a lord and of his server; 0 for none. */
  placeOf({ record: { id } }: Lord): { pr: number; sr: number } {
    const { prs, srs } = this.places();
    const pr = prs.find(({ i }) => i === id)?.r ?? 0;
    return { pr, sr: srs.find(({ n }) => n === this.realm.server.name)?.r ?? 0 };
  }
}

const spotsOf = (text: string): Spot[] =>
  text.split(';').map((pair) => {
    const [x = 0, y = 0] = pair.split(':').map(Number);
    return { x, y };
  });

export const rowerOf = ({ id, name, level, head, power }: Person): RowerRecord => ({
  aid: id,
  n: name,
  lv: level,
  ic: head,
  s: power,
});

/** The race that is open or comes next. A served game has one soon after its first lord has come; tests ask for theirs. */
const races = perRealm((realm) => ({
  now: new Race(realm, 0, realm.sells ? clock.date() + 60_000 : Number.POSITIVE_INFINITY),
}));

export const raceOf = (realm: Realm): Race => races(realm).now;

/** Takes the place of the last race. Those that would have opened while nobody played are left out. */
export function nextRace(realm: Realm, opens?: number): void {
  const known = races(realm);
  const { now: last } = known;
  const missed = Math.floor((clock.date() - last.opens) / cycle);
  known.now = new Race(realm, last.number + 1, opens ?? last.opens + cycle * (missed + 1));
}
