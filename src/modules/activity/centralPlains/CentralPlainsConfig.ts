import { type Pair, str2kv, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type Amount, amountsOf, type Good, goodOf, type OfferRow, priceAfter } from '#common/goods/offers.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { TaskType } from './CentralPlainsConst.ts';

/** A row of `match_mission`: a goal of the battlefield. */
interface PlainsGoalRow {
  readonly id: number;
  readonly type: TaskType;
  readonly target: number;
  readonly describe: string;
  readonly reward: string;
}

export class CentralPlainsConfig {
  static init: Settings<'match_init'> = {};
  static shop: Rows<OfferRow> = {};
  static mission: Rows<PlainsGoalRow> = {};
  /** Lines of the log. */
  static message: Rows<{ readonly describe: string }> = {};
  private static prices: readonly Amount[] = [];

  static initConfig(tables: Tables): void {
    CentralPlainsConfig.init = settingsOf(tables, 'match_init');
    CentralPlainsConfig.shop = rowsOf(tables, 'match_shop');
    CentralPlainsConfig.mission = rowsOf(tables, 'match_mission');
    CentralPlainsConfig.message = rowsOf(tables, 'match_message');
    CentralPlainsConfig.prices = amountsOf(CentralPlainsConfig.getInitValue('fightBuyCosts'), ',');
  }

  static getInitValue = (key: Setting<'match_init'>): string => String(CentralPlainsConfig.init[key]?.value ?? '');
  static getShopGoodById = (id: number): Good | undefined => goodOf(CentralPlainsConfig.shop[id]);
  /** Price of other wares, after so many refreshes. */
  static getShopRefreshCost = (times: number): Amount => priceAfter(CentralPlainsConfig.prices, times);

  static getCampReward = (): Pair[] => str2kv(CentralPlainsConfig.getInitValue('campReward'));
  /** For places in merit, and for places in victories. */
  static getFeatReward = (): RankAward[] => StringUtils.initAwards(CentralPlainsConfig.getInitValue('rankReward'));
  static getWinReward = (): RankAward[] => StringUtils.initAwards(CentralPlainsConfig.getInitValue('winReward'));

  /** Coins that end the wait of a fallen army at once. */
  static getReviveCost = (seconds: number): number =>
    Math.ceil(seconds / Number(CentralPlainsConfig.getInitValue('reviveCost')));

  static getGoalReward = ({ reward }: PlainsGoalRow): Pair[] => toPairList(reward);
}
