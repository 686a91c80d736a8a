import { HeroRules } from '#modules/hero/hero/HeroRules.ts';
import { once } from '../../core/once.ts';
import type { Tables } from '../../core/Tables.ts';

/** A lord's hero. Whoever changes him calls `changed` of `heroes.ts`. */
export interface Hero {
  readonly id: number;
  level: number;
  exp: number;
  quality: number;
  star: number;
  /** The exercises that are done at this quality. */
  exes: number[];
  soulStar: number;
  /** The row of `hero_fetter` that each of his bonds has reached. */
  bonds: Map<number, number>;
  /** By the skill's first id, which an awakened skill keeps here; 1 for those that are absent. */
  skillLevels: Map<number, number>;
  meridiansNum: number;
  life: number[];
  /** The troops that he leads. */
  leapTrp: number;
  /** 1: out with an army, held captive, dead. */
  w: number;
  c: number;
  d: number;
}

export const newHero = (tables: Tables, id: number): Hero => ({
  id,
  level: 1,
  exp: 0,
  quality: tables.number('hero_info', id, 'quality'),
  star: tables.number('hero_info', id, 'star'),
  exes: [],
  soulStar: 0,
  bonds: new Map(),
  skillLevels: new Map(),
  meridiansNum: 0,
  life: [],
  leapTrp: 0,
  w: 0,
  c: 0,
  d: 0,
});

export const rulesOf = once((tables: Tables) => new HeroRules((table, key) => tables.row(table, key)));

/** The ids in a column of his row of `hero_base`. */
export const listOf = (tables: Tables, hero: number, column: 'baseskill' | 'meridians' | 'fetterid'): number[] =>
  tables.text('hero_base', hero, column).split(';').filter(Boolean).map(Number);
