import type { BoatRecord, Spot } from '#modules/modes/boat/messages.ts';

/** What a race is rowed on. */
export interface River {
  readonly barrels: readonly Spot[];
  /** Pixels a second. */
  readonly speed: number;
  /** Whoever is above it has come home. */
  readonly finish: number;
}

/** Ids of skills. */
export const Skills = { whirlpool: 1, wind: 2, ink: 3, drum: 4, net: 5 } as const;
/** Milliseconds for which they work. */
const lasting = 8000;

/** Headings in degrees: 0 is right, 90 down. */
export const upstream = 270;
const step = 30;
const [leftBank, rightBank, lowerEnd] = [240, 1380, 4480];
/** How near a barrel stops the bow. */
const bump = 66;
/** For how many milliseconds. */
const delay = 2000;
const barrelSize = [42, 38] as const;

/** One boat on its way, leg after leg, each of them straight. Times are in milliseconds. */
export class Vessel {
  heading = upstream;
  /** The skill that it holds. */
  skill = 0;
  /** When the present leg ends; never for a boat that lies at a bank. */
  next = Number.POSITIVE_INFINITY;
  /** When it came home. */
  arrived: number | undefined;
  private since = 0;
  private to: Spot;
  private readonly effects = new Map<number, number>();
  private readonly passed = new Set<Spot>();
  private heldUntil = 0;

  constructor(
    private readonly river: River,
    private from: Spot,
    now: number,
  ) {
    this.to = from;
    this.row(now);
  }

  placeAt(now: number): Spot {
    const { from, to, since, next } = this;
    const share = next > since && Number.isFinite(next) ? Math.min(1, (now - since) / (next - since)) : 1;
    return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
  }

  private works = (skill: number, now: number): boolean => (this.effects.get(skill) ?? 0) > now;

  /** `side`: −1 for left, 1 for right as the crew sees it. In a whirlpool it is the other way round. */
  turn(side: -1 | 1, now: number): void {
    const turned = this.works(Skills.whirlpool, now) ? -side : side;
    this.heading = (this.heading + turned * step + 360) % 360;
    this.row(now);
  }

  suffer(skill: number, now: number): void {
    this.effects.set(skill, now + lasting);
    this.row(now);
  }

  /** The leg has ended: at the finish, at a barrel, at a bank, or because a skill has worn off. */
  goOn(): void {
    const now = this.next;
    if (this.placeAt(now).y <= this.river.finish + 1) {
      this.arrived = now;
      this.next = Number.POSITIVE_INFINITY;
      return;
    }
    this.row(now);
  }

  /** Begins a new leg from where it is. */
  private row(now: number): void {
    this.from = this.placeAt(now);
    this.since = now;
    const touched = this.barrelsAhead().find(({ far }) => far < 1);
    if (touched) {
      this.passed.add(touched.barrel);
      this.heldUntil = now + delay;
    }
    const ends = [...this.effects.values(), this.heldUntil].filter((end) => end > now);
    const speed = this.speedAt(now);
    const way = this.free();
    const isAtBank = way < 1 && this.from.y > this.river.finish + 1;
    // At a bank only a skill that wears off ends the leg: one without a way would be followed by itself for ever.
    const arrival = speed > 0 && !isAtBank ? now + (1000 * way) / speed : Number.POSITIVE_INFINITY;
    this.next = Math.min(arrival, ...ends);
    const rowed = Number.isFinite(this.next) ? Math.min(way, (speed * (this.next - now)) / 1000) : 0;
    const { x, y } = this.ahead;
    this.to = { x: this.from.x + x * rowed, y: this.from.y + y * rowed };
  }

  private speedAt(now: number): number {
    if (this.heldUntil > now || this.works(Skills.drum, now)) return 0;
    const wind = this.works(Skills.wind, now) ? 1.6 : 1;
    return this.river.speed * wind * (this.works(Skills.net, now) ? 0.5 : 1);
  }

  private get ahead(): Spot {
    const angle = (this.heading / 180) * Math.PI;
    return { x: Math.cos(angle), y: Math.sin(angle) };
  }

  /** Pixels ahead until something stops it. */
  private free(): number {
    const { x, y } = this.from;
    const ahead = this.ahead;
    const until = (distance: number, pace: number) => (pace > 1e-6 ? distance / pace : Number.POSITIVE_INFINITY);
    const banks = [
      ahead.x > 0 ? until(rightBank - x, ahead.x) : until(x - leftBank, -ahead.x),
      ahead.y > 0 ? until(lowerEnd - y, ahead.y) : until(y - this.river.finish, -ahead.y),
    ];
    return Math.max(0, Math.min(...banks, ...this.barrelsAhead().map(({ far }) => far)));
  }

  /** Barrels that lie in its way, and how far they are. */
  barrelsAhead(): { barrel: Spot; far: number }[] {
    const { from, ahead, passed } = this;
    return this.river.barrels.flatMap((barrel) => {
      if (passed.has(barrel)) return [];
      const [dx, dy] = [barrel.x + barrelSize[0] - from.x, barrel.y + barrelSize[1] - from.y];
      const [along, aside] = [dx * ahead.x + dy * ahead.y, Math.abs(dx * ahead.y - dy * ahead.x)];
      return along > 0 && aside < bump ? { barrel, far: Math.max(0, along - Math.sqrt(bump ** 2 - aside ** 2)) } : [];
    });
  }

  /** Its part of the boat's record: the rest of the present leg, from where it is. */
  told(now: number): Pick<BoatRecord, 'x' | 'y' | 'tx' | 'ty' | 'tcd' | 'ag' | 'sk' | 'fcds'> {
    const { x, y } = this.placeAt(now);
    const left = Number.isFinite(this.next) ? Math.max(0, this.next - now) / 1000 : 0;
    const fcds = [...this.effects].filter(([, end]) => end > now).map(([skill, end]) => [skill, (end - now) / 1000]);
    const round = (value: number) => Math.round(value * 10) / 10;
    return {
      x: round(x),
      y: round(y),
      tx: round(this.to.x),
      ty: round(this.to.y),
      tcd: left,
      ag: this.heading,
      sk: this.skill,
      fcds: Object.fromEntries(fcds),
    };
  }
}
