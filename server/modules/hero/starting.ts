/*
 * Builds the heroes and line-ups with which a lord begins, by his `situation`. `startingHeroes`
 * takes pairs of hero id and progress from `progressOf`, lays each progress over a fresh hero and
 * works out experience and exercises from the tables. The order of `ofTwoWeeks` matters twice: its
 * first six fill the starting line-up, and its heroes lead the ranking by which a rich lord's
 * values fall.
 */
import type { LineUp } from '#modules/hero/hero/messages.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import type { Lord } from '../../core/Lord.ts';
import { type Hero, newHero, rulesOf } from './Hero.ts';

/** How far a hero has come; `stars` counts those beyond his first. */
type Progress = Partial<Pick<Hero, 'level' | 'quality' | 'soulStar' | 'meridiansNum' | 'c' | 'd'>> & {
  stars?: number;
  exercises?: number;
};

/** Each of the first ones stands before another step: an advance, a star break, more exercises. */
const ofTwoWeeks: readonly (readonly [hero: number, progress: Progress])[] = [
  [heroId('guanYu'), { level: 34, quality: 6, exercises: 4, soulStar: 4 }],
  [heroId('zhaoYun'), { level: 33, quality: 6, exercises: 2, soulStar: 10 }],
  [heroId('zhangFei'), { level: 32, quality: 6, exercises: 1, soulStar: 2 }],
  [heroId('huangZhong'), { level: 32, quality: 6, stars: 1, soulStar: 6 }],
  [heroId('zhouYu'), { level: 31, quality: 5, exercises: 3 }],
  [heroId('caiYan'), { level: 30, quality: 5, stars: 1 }],
  [heroId('liuBei'), { level: 24, quality: 4, exercises: 2 }],
  [heroId('xuChu'), { level: 22, quality: 4, stars: 2, soulStar: 3 }],
  [heroId('maChao'), { level: 18, quality: 3, exercises: 4 }],
  [heroId('taishiCi'), { level: 12, quality: 2, d: 1 }],
  [heroId('weiYan'), { level: 6, quality: 2, stars: 1, c: 1 }],
  [heroId('wangYi'), { d: 1 }],
];

/** A rich lord has still to win these. */
const strangers = [heroId('luBu'), heroId('diaochan'), heroId('huaTuo'), heroId('mengHuo')];

/** Heroes who come with the first task. */
const firstTwo = [heroId('zhaoYun'), heroId('caiYan')];

/**
 * A rich lord's heroes get their progress from their place `at` in one list; the `Set` keeps the
 * first mention of each hero and drops the second. Place 13, for example, gives level 79, quality
 * 14 - 3 = 11, one exercise, four stars and soul star 10. Strangers are filtered out before places
 * are counted, so they leave no gap.
 */
function progressOf({ situation, tables, record }: Lord): readonly (readonly [number, Progress])[] {
  if (situation === 'new') return record.preface === 0 ? [] : firstTwo.map((id) => [id, {}]);
  if (situation !== 'rich') return ofTwoWeeks;
  const first = ofTwoWeeks.map(([id]) => id);
  const others = tables.rows('hero_info').map(({ id }) => id);
  return [...new Set([...first, ...others])]
    .filter((id) => !strangers.includes(id))
    .map((id, at) => [
      id,
      {
        level: 92 - at,
        quality: 14 - Math.ceil(at / 6),
        exercises: 4 - (at % 5),
        stars: 5 - Math.floor(at / 8),
        soulStar: at % 3 === 1 ? 10 : at % 10,
        meridiansNum: Math.max(0, 3 - Math.floor(at / 4)),
        // A few have had bad luck.
        d: Number(at >= 12 && at <= 16),
        c: Number(at === 17 || at === 18),
      },
    ]);
}

export const startingHeroes = (lord: Lord): Hero[] =>
  progressOf(lord).map(([id, { stars = 0, exercises = 0, ...reached }]) => {
    const hero = { ...newHero(lord.tables, id), ...reached };
    hero.star += stars;
    // Level 34 starts with 40 percent of the `exp` in its row, rounded down; level 1 starts with
    // none.
    hero.exp = hero.level > 1 ? Math.floor(lord.tables.number('hero_level', hero.level, 'exp') * 0.4) : 0;
    // The quality must be set by now, since it selects the list whose first `exercises` entries
    // are taken.
    hero.exes = (rulesOf(lord.tables).exercises(id).get(hero.quality) ?? []).slice(0, exercises);
    return hero;
  });

export const startingLineUps = ({ situation }: Lord): LineUp[] => {
  const six = ofTwoWeeks.slice(0, 6).map(([id]) => id);
  return situation === 'new' ? [] : [{ id: 0, name: 'id0', hids: six.join(',') }];
};
