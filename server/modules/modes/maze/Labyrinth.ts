import type { MazeHeroRecord, MazeUpdate } from '#modules/modes/maze/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { Lord } from '../../../core/Lord.ts';
import { pairs } from '../../../core/Tables.ts';

/** The lord's skills, by their ids in `maze_skill`. */
export const Skill = { warDrum: 1001, arrows: 1002, goldenHour: 1003, wrath: 1004, frozenSand: 1005 } as const;

interface Start {
  passed: number;
  level: number;
  heroes: number;
  points: number;
  /** In the last week. */
  place: number;
  chapter: number;
}
const starts: Readonly<Record<Lord['situation'], Start>> = {
  new: { passed: 0, level: 1, heroes: 1, points: 100, place: 0, chapter: 0 },
  mid: { passed: 13, level: 12, heroes: 10, points: 1500, place: 44, chapter: 16 },
  poor: { passed: 13, level: 12, heroes: 10, points: 0, place: 0, chapter: 0 },
  rich: { passed: 41, level: 90, heroes: 80, points: 2_000_000, place: 1, chapter: 50 },
};

/** A lord's maze: how far he is, how strong his heroes hit there, and the enemy before them. */
export class Labyrinth {
  readonly #lord: Lord;
  points: number;
  level: number;
  readonly heroes: Map<number, number>;
  passed: number;
  chapter: number;
  health = 0;
  /** Every enemy has a number: what was planned for one does not concern the next. */
  enemy = 0;
  isFighting = false;
  /** Milliseconds by the lord's clock. */
  ends = 0;
  nextBox = 0;
  /** Since when he is away; 0 while he is there, and before his first visit. */
  leftAt: number;
  /** The furthest chapter in which his heroes have ever stood: there they fight on without him. 0 before his first visit. */
  stand: number;
  /** By skill: until when it works, and until when it rests. */
  readonly effects = new Map<number, { until: number; rests: number }>();
  readonly stagesTaken = new Set<number>();
  last: { place: number; chapter: number; isTaken: boolean };

  constructor(lord: Lord) {
    const { passed, level, heroes, points, place, chapter } = starts[lord.situation];
    this.#lord = lord;
    this.points = points;
    this.level = level;
    this.passed = passed;
    this.chapter = passed + 1;
    this.heroes = new Map(lord.tables.rows('maze_hero').map(({ id }) => [id, 0]));
    const hasVisited = lord.situation !== 'new';
    this.leftAt = hasVisited ? lord.since * 1000 : 0;
    this.stand = hasVisited ? this.chapter : 0;
    this.last = { place, chapter, isTaken: false };
    this.join(heroes);
    for (const { id, target } of lord.tables.rows('maze_stage')) {
      // Two rewards wait.
      if (target < passed - 4) this.stagesTaken.add(id);
    }
  }

  /** Heroes come whose chapters are passed. */
  join(level = 1): number[] {
    const { tables } = this.#lord;
    const joined = [...this.heroes].filter(
      ([id, known]) => known === 0 && tables.number('maze_hero', id, 'open') <= this.passed,
    );
    for (const [id] of joined) this.heroes.set(id, level);
    return joined.map(([id]) => id);
  }

  get row(): Partial<RowOf<'maze_base'>> {
    return this.#lord.tables.row('maze_base', this.chapter) ?? {};
  }

  works(skill: number, now: number): boolean {
    return (this.effects.get(skill)?.until ?? 0) > now;
  }

  // ---- damage ----

  tapDamage(now: number): number {
    const base = this.#lord.tables.number('maze_levelup', this.level, 'atk');
    return base * (this.works(Skill.wrath, now) ? this.#valueOf(Skill.wrath) : 1);
  }

  damageOf(hero: number): number {
    const { tables } = this.#lord;
    const level = this.heroes.get(hero) ?? 0;
    if (level === 0) return 0;
    const shares = [...this.heroes].reduce((sum, [id]) => sum + this.#lesson(id, 1), 1);
    return Math.ceil(tables.number('maze_herolv', level, 'atk') * (1 + this.#lesson(hero, 0)) * shares);
  }

  get teamDamage(): number {
    return [...this.heroes.keys()].reduce((sum, hero) => sum + this.damageOf(hero), 0);
  }

  /** By this enemies’ points are multiplied. */
  get luck(): number {
    return [...this.heroes.keys()].reduce((sum, hero) => sum + this.#lesson(hero, 2), 1);
  }

  /** What a hero has learned of his three lessons: to strike, to lead, to bring home more. */
  #lesson(hero: number, place: number): number {
    const [skill, level = 0] = pairs(this.#lord.tables.text('maze_hero', hero, 'skill'))[place] ?? [0];
    return (this.heroes.get(hero) ?? 0) >= level ? this.#valueOf(skill) : 0;
  }

  #valueOf(skill: number): number {
    return this.#lord.tables.number('maze_skill', skill, 'value');
  }

  // ---- what the client is told ----

  heroRecords(ids: Iterable<number> = this.heroes.keys()): MazeHeroRecord[] {
    return [...ids].map((id) => ({ id, lv: this.heroes.get(id) ?? 0, atk: this.damageOf(id) }));
  }

  foe(): MazeUpdate {
    return { b: this.health, mb: Number(this.row.blood), cid: this.chapter, mc: this.passed };
  }

  strength(now: number): MazeUpdate {
    return { lv: this.level, atk: this.tapDamage(now), p: this.points, f: this.heroRecords() };
  }

  rewards(): MazeUpdate {
    const { place, chapter, isTaken } = this.last;
    return { lr: place, lmc: chapter, rob: Number(isTaken), cob: [...this.stagesTaken] };
  }

  resting(now: number): MazeUpdate {
    const left = (moment: number) => Math.max(0, moment - now);
    const entries = [...this.effects].map(([k, { until, rests }]) => [
      String(k),
      { k: left(until), v: left(rests) - left(until) },
    ]);
    return { cd: Object.fromEntries(entries) };
  }
}
