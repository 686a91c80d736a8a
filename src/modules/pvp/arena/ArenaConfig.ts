import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import {
  type Amount,
  amountOf,
  amountsOf,
  type Good,
  goodOf,
  type OfferRow,
  priceAfter,
} from '#common/goods/offers.ts';
import { copyTab } from '#common/records/copyTab.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** A row of `arena_award`: places from `startrk` to `endrk`. */
export interface RankBandRow {
  readonly id: number;
  readonly startrk: number;
  readonly endrk: number;
  readonly items: string;
}

interface ScoreReward {
  readonly score: number;
  readonly items: Amount[];
}

const usualRankNum = 20;

/** The rules of the arena. */
export class ArenaConfig {
  /** Rows of one page of the ranking. */
  static readonly rankOnce = 20;

  static init: Settings<'arena_init'> = {};
  static lucky: Rows<{ readonly items: string }> = {};
  static award: Rows<RankBandRow> = {};
  static shop: Rows<OfferRow> = {};
  private static scoreRewards: ScoreReward[] = [];
  private static fightPrices: Amount[] = [];
  private static shopPrices: Amount[] = [];

  static initConfig(tables: Tables): void {
    ArenaConfig.init = settingsOf(tables, 'arena_init');
    ArenaConfig.lucky = rowsOf(tables, 'arena_lucky');
    ArenaConfig.award = rowsOf(tables, 'arena_award');
    ArenaConfig.shop = rowsOf(tables, 'arena_shop');
    ArenaConfig.scoreRewards = ArenaConfig.getInitValue('itgExcs')
      .split('|')
      .map((row) => {
        const [score = '', items] = row.split(',');
        return { score: Number.parseInt(score, 10), items: amountsOf(items) };
      });
    ArenaConfig.fightPrices = amountsOf(ArenaConfig.getInitValue('fightBuyCosts'), ',');
    ArenaConfig.shopPrices = amountsOf(ArenaConfig.getInitValue('refcost'));
  }

  static getInitValue = (setting: Setting<'arena_init'>): string => String(ArenaConfig.init[setting]?.value ?? '');
  private static number = (setting: Setting<'arena_init'>): number =>
    Number.parseInt(ArenaConfig.getInitValue(setting), 10);

  static getItgExcs = (): ScoreReward[] => copyTab(ArenaConfig.scoreRewards);
  static getFightInitCount = (): number => ArenaConfig.number('fightInitCount');
  /** Price of other opponents. */
  static getRefreshCost = (): Amount => amountOf(ArenaConfig.getInitValue('refresh'));
  /** Price of the k-th challenge that is bought on a day, from 1. */
  static getCostByNum = (k: number): Amount => priceAfter(ArenaConfig.fightPrices, k - 1);
  static getLuckyRewards = (id: number): Amount[] => amountsOf(ArenaConfig.lucky[id]?.items);
  /** How many places the ranking shows. */
  static getRankingRecordCount = (): number => ArenaConfig.number('rankNum') || usualRankNum;
  static getRankRewardConfs = (): RankBandRow[] => Object.values(ArenaConfig.award);
  /** Price of other wares, after so many refreshes of today. */
  static getArenaShopRefreshCost = (times: number): Amount => priceAfter(ArenaConfig.shopPrices, times);
  static getShopGoodById = (id: number): Good | undefined => goodOf(ArenaConfig.shop[id]);
  static getAddItgWin = (): number => ArenaConfig.number('addItgWin');
  static getAddItgFail = (): number => ArenaConfig.number('addItgFail');
  /** Price for which the wait between two challenges ends. */
  static getCDCosts = (): Amount => amountOf(ArenaConfig.getInitValue('CDCosts'));
}
