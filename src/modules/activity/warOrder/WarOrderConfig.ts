import { type Pair, str2kv, str2kv1 } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { productOf } from '#modules/avatar/profile/recharge/products.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { type GoodRow, type LevelRow, type PassRow, type QuestRow, Season, type SumOfAwards } from './Season.ts';
import type { AwardsType } from './WarOrderConst.ts';

interface LevelInfo {
  /** What led up to this level. */
  readonly nextExp: number;
  readonly baseAward: readonly Pair[];
  readonly lvAward: readonly Pair[];
  readonly show: boolean;
}

/** The tables of the season pass, as the version has them that runs now. */
export class WarOrderConfig {
  private static init: Settings<'warorder_init'> = {};
  private static missions: Rows<QuestRow> = {};
  private static levels: Rows<LevelRow> = {};
  private static ups: Rows<PassRow> = {};
  private static shop: Rows<GoodRow> = {};
  private static readonly seasons = new Map<number, Season>();

  static initConfig(tables: Tables): void {
    WarOrderConfig.init = settingsOf(tables, 'warorder_init');
    WarOrderConfig.missions = rowsOf(tables, 'warorder_mission');
    WarOrderConfig.levels = rowsOf(tables, 'warorder_level');
    WarOrderConfig.ups = rowsOf(tables, 'warorder_up');
    WarOrderConfig.shop = rowsOf(tables, 'warorder_shop');
    WarOrderConfig.seasons.clear();
  }

  private static get season(): Season {
    const version = Number(modelOf(ControllerConst.WarOrder)?.actData?.parVer ?? 1);
    const known = WarOrderConfig.seasons.get(version);
    if (known) return known;
    const season = new Season(version, {
      missions: Object.values(WarOrderConfig.missions),
      levels: Object.values(WarOrderConfig.levels),
      passes: Object.values(WarOrderConfig.ups),
      goods: Object.values(WarOrderConfig.shop),
    });
    WarOrderConfig.seasons.set(version, season);
    return season;
  }

  static getInitValue = (key: Setting<'warorder_init'>): number =>
    Number.parseInt(String(WarOrderConfig.init[key]?.value ?? 0), 10);

  // ---- quests ----

  static getreMissionByWeek = (week: number): readonly QuestRow[] => WarOrderConfig.season.weeks.get(week) ?? [];
  static getMission = (id: number): QuestRow | undefined => WarOrderConfig.missions[id];
  static getReward = (id: number): Pair | undefined => str2kv(WarOrderConfig.getMission(id)?.reward)[0];
  static getJumpUI = (id: number): readonly string[] | undefined => WarOrderConfig.getMission(id)?.linked?.split(':');

  // ---- levels ----

  static getVerLevel = (level: number): LevelRow | undefined => WarOrderConfig.season.levels.get(level);
  static getVerLevels = (): readonly LevelRow[] => [...WarOrderConfig.season.levels.values()];
  static getMaxLevel = (): number => WarOrderConfig.season.maxLevel;

  static getLevelInfo(level: number): LevelInfo | undefined {
    const row = WarOrderConfig.getVerLevel(level);
    return (
      row && {
        nextExp: WarOrderConfig.getVerLevel(level - 1)?.exp ?? 0,
        baseAward: str2kv(row.award),
        lvAward: str2kv(row.exaward),
        show: !!row.show,
      }
    );
  }

  static getAwardInfo = (track: AwardsType): readonly SumOfAwards[] => WarOrderConfig.season.sumOf(track);

  // ---- what is sold ----

  static getShopIds = (): readonly number[] => WarOrderConfig.season.goods.map(({ id }) => id);
  static getShopNum = (id: number): Pair => str2kv1(WarOrderConfig.shop[id]?.shopnum ?? '');
  static getShopCost = (id: number): Pair => str2kv1(WarOrderConfig.shop[id]?.cost ?? '');

  static getUpInfo = (pass: number): PassRow | undefined =>
    WarOrderConfig.season.passes.find(({ type }) => type === pass);
  static getUpDes = (pass: number): string => WarOrderConfig.getUpInfo(pass)?.desc ?? '';
  static getUpPid = (pass: number): number => productOf(WarOrderConfig.getUpInfo(pass)?.recharge);
}
