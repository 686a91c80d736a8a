/*
 * Keeps the tables of heroes and of the tavern in static fields, together with a few values worked
 * out from them, and offers lookups over both. `initConfig` fills everything in one go and has to
 * run first: before that the lookups find no rows. The fields are shared by the whole program, so
 * another call of `initConfig` replaces them for every reader.
 */
import { toNumbers, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { HeroNature } from '#framework/ids/HeroNature.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { HeroRules } from './HeroRules.ts';
import type * as Row from './rows.ts';
import { figureOf } from './rules/figureOf.ts';

/** The tables of heroes and of the tavern. */
export class HeroConfig {
  /**
   * The tables start as empty objects, so that a lookup made too early gives undefined instead of
   * throwing.
   */
  static init: Settings<'hero_init'> = {};
  static base: Rows<Row.HeroBaseRow> = {};
  static info: Rows<Row.HeroInfoRow> = {};
  static trans: Rows<Row.TransRow> = {};
  static advance: Rows<Row.AdvanceRow> = {};
  static exercise: Rows<Row.ExerciseRow> = {};
  static level: Rows<{ readonly exp: number }> = {};
  static fetter: Rows<Row.FetterRow> = {};
  static meridians: Rows<Row.MeridianRow> = {};
  static compound: Rows<Row.CompoundRow> = {};
  static recruitInit: Settings<'store_init'> = {};
  static life: Rows<Row.LifeRow> = {};
  static timeLimitPool: Rows<Row.PoolRow> = {};
  /** By nature: the one that it beats. */
  static nature: Rows<{ readonly restrain: number }> = {};
  /** What one soldier carries for each point of his hero's command. */
  static loadParm = 0;

  /**
   * The item ids of the two recruiting tokens, each taken from the first half of a pair in the
   * tavern's settings.
   */
  static normTokenId = 0;
  static highTokenId = 0;
  /** The quality in which heroes of each rarity are shown among items. */
  static starQuality: Readonly<Record<number, number>> = {};
  /** What growth costs and brings by these tables. */
  static rules = new HeroRules(() => undefined);
  /**
   * Keyed by fetter and level together: level 2 of fetter 7 is under `7:2`. It is built from
   * `fetter`, so the two have to be replaced together.
   */
  private static fetterLevels: ReadonlyMap<string, Row.FetterRow> = new Map();

  /**
   * The plain tables come first and the derived values after them, because the latter read the
   * static fields and not `tables`.
   */
  static initConfig(tables: Tables): void {
    HeroConfig.init = settingsOf(tables, 'hero_init');
    HeroConfig.base = rowsOf(tables, 'hero_base');
    HeroConfig.info = rowsOf(tables, 'hero_info');
    HeroConfig.trans = rowsOf(tables, 'hero_trans');
    HeroConfig.advance = rowsOf(tables, 'hero_advance');
    HeroConfig.exercise = rowsOf(tables, 'hero_exercise');
    HeroConfig.level = rowsOf(tables, 'hero_level');
    HeroConfig.fetter = rowsOf(tables, 'hero_fetter');
    HeroConfig.meridians = rowsOf(tables, 'hero_meridians');
    HeroConfig.compound = rowsOf(tables, 'hero_compound');
    HeroConfig.recruitInit = settingsOf(tables, 'store_init');
    HeroConfig.life = rowsOf(tables, 'hero_life');
    HeroConfig.timeLimitPool = rowsOf(tables, 'store_show');
    HeroConfig.nature = rowsOf(tables, 'fight_nature');
    // The only value taken from `fight_init`, whose other settings are not kept. A missing one
    // counts as 0.
    HeroConfig.loadParm = Number(settingsOf(tables, 'fight_init').loadParm?.value ?? 0);

    // Relies on `recruitInit` having been set above. Moved before it, this would read the earlier
    // settings.
    HeroConfig.normTokenId = toPair(HeroConfig.getRecuritInfo('comCoin')).k;
    HeroConfig.highTokenId = toPair(HeroConfig.getRecuritInfo('goodCoin')).k;
    const qualities = toNumbers(HeroConfig.getRecuritInfo('quality'));
    // The place in the list, counted from 1, becomes the rarity: a list of 5, 9 and 13 gives 5 for
    // rarity 1, 9 for rarity 2 and 13 for rarity 3.
    HeroConfig.starQuality = Object.fromEntries(qualities.map((quality, at) => [at + 1, quality]));
    // The rules fetch rows by table name and key, and an unknown table or key gives undefined.
    // This is a new object, so code that kept the earlier `rules` would go on finding nothing.
    // Read it through `HeroConfig` each time.
    HeroConfig.rules = new HeroRules((table, key) => (tables[table] as Rows<object> | undefined)?.[key]);
    // A map keeps the last row written under a key, so going backwards lets the first row win. If
    // rows 3 and 8 both hold `7:1`, 8 is written first and 3 then replaces it.
    const firstRowLast = Object.values(HeroConfig.fetter).reverse();
    HeroConfig.fetterLevels = new Map(firstRowLast.map((row) => [`${row.fetterid}:${row.level}`, row]));
  }

  /**
   * These lookups name `HeroConfig` instead of `this`, so they can be handed over as bare
   * functions, as `getMeridiansByHeroData` does with `getMeridians`. A key without a row gives
   * undefined.
   */
  static getBase = (hero: number): Row.HeroBaseRow | undefined => HeroConfig.base[hero];
  static getInfo = (hero: number): Row.HeroInfoRow | undefined => HeroConfig.info[hero];
  static getTran = (attribute: number): Row.TransRow | undefined => HeroConfig.trans[attribute];
  static getAdvance = (hero: number): Row.AdvanceRow | undefined => HeroConfig.advance[hero];
  static getExercise = (id: number): Row.ExerciseRow | undefined => HeroConfig.exercise[id];
  static getMeridians = (id: number): Row.MeridianRow | undefined => HeroConfig.meridians[id];
  static getCompound = (id: number): Row.CompoundRow | undefined => HeroConfig.compound[id];
  static getHeroLife = (id: number): Row.LifeRow | undefined => HeroConfig.life[id];
  static getFetterById = (row: number): Row.FetterRow | undefined => HeroConfig.fetter[row];
  static getHerosInfo = () => HeroConfig.info;
  static getLevel = () => HeroConfig.level;
  static getShowInfo = () => HeroConfig.timeLimitPool;

  /**
   * Settings are handed out as text, and a missing one as empty text, so callers can split or
   * convert the result without testing for undefined.
   */
  static getInitValueByKey = (key: Setting<'hero_init'>): string => String(HeroConfig.init[key]?.value ?? '');
  static getStarMax = (): number => Number(HeroConfig.getInitValueByKey('starMax'));
  static getQualityMax = (): number => Number(HeroConfig.getInitValueByKey('qualityMax'));
  static getSkillLvMax = (): number => Number(HeroConfig.getInitValueByKey('skillLvMax'));

  static getRecuritInfo = (key: Setting<'store_init'>): string => String(HeroConfig.recruitInit[key]?.value ?? '');
  static getNormFreeTot = (): number => Number(HeroConfig.getRecuritInfo('comTime'));
  static getNormTokenId = (): number => HeroConfig.normTokenId;
  static getHighTokenId = (): number => HeroConfig.highTokenId;
  static getJadeCost = () => toPair(HeroConfig.getRecuritInfo('jadeCoin'));

  /**
   * Without a level the row of level 1 is meant. A level that the table lacks gives undefined, not
   * the nearest one.
   */
  static getFetterByFetterId = (fetter: number, level = 1): Row.FetterRow | undefined =>
    HeroConfig.fetterLevels.get(`${fetter}:${level}`);

  /** The one of a hero's meridians that brings the skill in place of another. */
  static getMeridiansByHeroData = (skill: number, meridians: readonly number[]): Row.MeridianRow | undefined =>
    meridians.map(HeroConfig.getMeridians).find((row) => Number(row?.newskill) === skill);

  /**
   * `Number` lets a cell that holds its figure as text match as well. No match gives an empty
   * list.
   */
  static getCompoundByKind = (nature: number): Row.CompoundRow[] =>
    Object.values(HeroConfig.compound).filter(({ kind }) => Number(kind) === nature);

  static getHeroAnim(hero: number): Row.Figure | undefined {
    const row = HeroConfig.getInfo(hero);
    // A hero without a row has no figure, and `figureOf` is not called for him.
    return row && figureOf(row);
  }

  /** Pieces of heroes of light and darkness can be had for those of others, and are never given in exchange. */
  static getIsHeroPieceExChange(hero: number): boolean {
    // An unknown hero gives NaN, which equals neither nature, so the answer for him is false.
    const nature = Number(HeroConfig.getInfo(hero)?.nature);
    return nature === HeroNature.LIGHT || nature === HeroNature.DARK;
  }

  /**
   * Goes through the whole pool table at every call and keeps its order, on which the two methods
   * below build.
   */
  static getRecruitList = (pool: number): Row.PoolRow[] =>
    Object.values(HeroConfig.timeLimitPool).filter(({ type }) => Number(type) === pool);

  /** The rows of a pool by their `itemtype`. */
  static getRecruitObj(pool: number): Partial<Record<number, Row.PoolRow[]>> {
    const groups: Partial<Record<number, Row.PoolRow[]>> = {};
    // Rows keep their table order within a group. A type without rows has no key at all, so
    // callers must allow for undefined.
    for (const row of HeroConfig.getRecruitList(pool)) groups[row.itemtype] = [...(groups[row.itemtype] ?? []), row];
    return groups;
  }

  /**
   * If a pool lists the same reward twice, the earlier row is the one returned.
   */
  static getChanceByItemid = (reward: number, pool: number): Row.PoolRow | undefined =>
    HeroConfig.getRecruitList(pool).find((row) => Number(row.reward) === reward);
}
