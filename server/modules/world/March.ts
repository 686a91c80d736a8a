import { toNumbers } from '#common/cells/pairs.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { DotRecord, MarchRecord } from '#modules/world/world/records/wire.ts';
import { marchSeconds } from '#modules/world/world/rules/marches.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { Lord } from '../../core/Lord.ts';
import { bonus } from '../avatar/buff.ts';
import { city } from '../build/city.ts';
import type { Army } from '../fight/battle/Army.ts';
import { leaguesOf } from '../league/leagues.ts';
import { type Appointment, secondsUntil } from './Agenda.ts';
import { worldOf } from './surroundings.ts';

export type End = Pick<DotRecord, 'x' | 'y' | 't'>;
/** Who marches. */
export type Marchers = Omit<MarchRecord, 'id' | 's' | 'sx' | 'sy' | 'st' | 'ex' | 'ey' | 'et' | 'cd' | 'tcd'>;

export const worldSetting = (lord: Lord) => (key: Setting<'world_init'>) =>
  lord.tables.text('world_init', key, 'value');

/** Not rounded; `speed` is what buffs add. */
export const wayTime = (lord: Lord, from: Point, to: Point, speed = 0): number =>
  marchSeconds(worldSetting(lord), from, to, speed);

/** Seconds until the lord's army is there, if he calls a rally now that gathers no longer than it must. */
export const soonestRally = (lord: Lord, to: Point): number =>
  Math.min(...toNumbers(worldSetting(lord)('encircleTime'))) +
  wayTime(lord, worldOf(lord).home, to, bonus(lord, Effects.marchSpeed));

/** Anybody's way between two places. It is on the map while it walks a leg, and tells the client of each. */
export class March {
  readonly id: number;
  state: TaskState = TaskState.go;
  /** Seconds of the whole leg. */
  total = 0;
  #arrival: Appointment | undefined;
  #arrived = () => {};

  constructor(
    private readonly lord: Lord,
    readonly from: End,
    readonly to: End,
    readonly marchers: Marchers,
    /** What is left of its leader's army by now, unless that is a `FieldArmy`. Goods and monsters have none. */
    readonly army?: () => Army,
  ) {
    this.id = lord.realm.newId();
  }

  /** Seconds until the leg ends; 0 between legs. */
  get left(): number {
    return this.#arrival ? Math.max(0, this.#arrival.at - worldOf(this.lord).agenda.now) : 0;
  }

  /** As the client is told. */
  get times(): { cd: number; tcd: number } {
    return { cd: secondsUntil(this.#arrival?.at ?? 0), tcd: Math.ceil(this.total) };
  }

  get record(): MarchRecord {
    const { id, from, to, lord, marchers } = this;
    const way = { sx: from.x, sy: from.y, st: from.t, ex: to.x, ey: to.y, et: to.t };
    const { alliance } = worldOf(lord);
    const league = leaguesOf(lord.realm).get(marchers.lid ?? 0);
    // Lords and alliances take new names.
    const names =
      marchers.i === lord.record.id
        ? { n: lord.record.n, lid: alliance?.id, ln: alliance?.name }
        : league && { ln: league.alliance.name };
    return { ...marchers, ...names, id, s: this.state, ...way, ...this.times };
  }

  /** Begins a leg, out or `back`, in place of the present one. With `left` it begins on the way. */
  walk(state: TaskState, total: number, arrived: () => void, left = total): this {
    const { agenda, marches } = worldOf(this.lord);
    agenda.cancel(this.#arrival);
    [this.state, this.total, this.#arrived] = [state, total, arrived];
    this.#arrival = agenda.after(left, () => {
      this.#arrival = undefined;
      // Whoever comes to his city finds what it has yielded by then.
      if (this.#concernsHim) city.settle?.(this.lord);
      arrived();
      if (!this.#arrival) this.end();
    });
    marches.set(this.id, this);
    this.tell();
    return this;
  }

  /** Takes a share off the rest of the leg. The whole leg shrinks alike, so that the march stays where it is. */
  hasten(share: number): void {
    this.walk(this.state, this.total * (1 - share), this.#arrived, this.left * (1 - share));
  }

  /** Takes it off the map. */
  end(): void {
    const { agenda, marches } = worldOf(this.lord);
    agenda.cancel(this.#arrival);
    this.#arrival = undefined;
    if (marches.delete(this.id)) this.tell();
  }

  /** Shows those who watch the map a battle of its leader's army, which is known by its own id there. */
  showFight({ x, y }: Point): void {
    const { i, u } = this.marchers;
    const uuid = u?.find(({ k }) => k === i)?.v ?? this.id;
    if (worldOf(this.lord).isWatching) this.lord.push('WORLD_FIGHT_PUSH', { x, y, uuid });
  }

  /** Whether its line may cross one of the blocks. */
  touches(blocks: ReadonlySet<number>): boolean {
    const { from, to } = this;
    const { grid } = worldOf(this.lord).land.terrain;
    const steps = Math.max(1, Math.abs(to.x - from.x), Math.abs(to.y - from.y));
    const along = (a: number, b: number, step: number) => Math.round(a + ((b - a) * step) / steps);
    for (let step = 0; step <= steps; step++)
      if (blocks.has(grid.blockOf(along(from.x, to.x, step), along(from.y, to.y, step)))) return true;
    return false;
  }

  /** The march begins or ends at the lord's city. */
  get #concernsHim(): boolean {
    const { home } = worldOf(this.lord);
    return [this.from, this.to].some(({ x, y }) => x === home.x && y === home.y);
  }

  tell(): void {
    if (worldOf(this.lord).isWatching || this.#concernsHim) this.lord.push('MOVE_PUSH', this.record);
  }
}
