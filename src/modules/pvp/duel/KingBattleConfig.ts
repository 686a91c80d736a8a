import { splitMuilt } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type Amount, amountsOf, type Good, goodOf, type OfferRow, priceAfter } from '#common/goods/offers.ts';
import { isWithin } from '#common/records/isWithin.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { RankBandRow } from '../arena/ArenaConfig.ts';

interface SegmentRow {
  readonly id: number;
  readonly name: string;
  readonly nameimg?: string;
  readonly icon: string;
  /** One more than the stars that the segment before it holds. */
  readonly claim: number;
  readonly items?: string;
}

interface SegmentAward {
  readonly segId: number;
  readonly items: readonly Amount[];
}

interface FightAward {
  readonly num: number;
  readonly items: readonly Amount[];
}

/** Minutes since midnight, and the seconds that a search takes then. */
interface WaitWindow {
  readonly from: number;
  readonly to: number;
  readonly seconds: number;
}

const minutesOf = (time = ''): number => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return 60 * hour + minute;
};

/** The rules of the king's duel. */
export class KingBattleConfig {
  static init: Settings<'kingbattle_init'> = {};
  static segment: Rows<SegmentRow> = {};
  static award: Rows<RankBandRow> = {};
  static shop: Rows<OfferRow> = {};
  static segmentMax = 0;
  static fightNumMax = 0;
  static cpuRange: readonly number[] = [];
  private static segAwards: readonly SegmentAward[] = [];
  private static fightAward: readonly FightAward[] = [];
  private static waits: readonly WaitWindow[] = [];
  private static shopPrices: readonly Amount[] = [];

  static initConfig(tables: Tables): void {
    KingBattleConfig.init = settingsOf(tables, 'kingbattle_init');
    KingBattleConfig.segment = rowsOf(tables, 'kingbattle_segment');
    KingBattleConfig.award = rowsOf(tables, 'kingbattle_award');
    KingBattleConfig.shop = rowsOf(tables, 'kingbattle_shop');
    const segments = Object.values(KingBattleConfig.segment);
    const awards = segments.flatMap(({ id, items }) => (items ? [{ segId: id, items: amountsOf(items) }] : []));
    KingBattleConfig.segAwards = sortedBy(awards, ({ segId }) => -segId);
    KingBattleConfig.segmentMax = Math.max(0, ...segments.map(({ id }) => id));
    const text = KingBattleConfig.getInitValue;
    const fights = splitMuilt(text('fightNumAward'), '|', ',').map(([num = '', items]) => ({
      num: Number.parseInt(num, 10),
      items: amountsOf(items),
    }));
    KingBattleConfig.fightAward = sortedBy(fights, ({ num }) => num);
    KingBattleConfig.fightNumMax = Math.max(0, ...fights.map(({ num }) => num));
    KingBattleConfig.cpuRange = text('cpuRange').split(',').map(Number);
    KingBattleConfig.waits = splitMuilt(text('EstimatedTime'), '|', ',').map(([span = '', seconds]) => {
      const [from, to] = span.split('-').map(minutesOf);
      return { from: from ?? 0, to: to ?? 0, seconds: Number(seconds) };
    });
    KingBattleConfig.shopPrices = amountsOf(text('refcost'));
  }

  static getInitValue = (key: Setting<'kingbattle_init'>): string => String(KingBattleConfig.init[key]?.value ?? '');
  static getNumber = (key: Setting<'kingbattle_init'>): number =>
    Number.parseInt(KingBattleConfig.getInitValue(key), 10);

  static getSegmentById = (id: number): SegmentRow | undefined => KingBattleConfig.segment[id];
  static getSegmentNameById = (id: number): string => KingBattleConfig.segment[id]?.name ?? '';
  static getSegmentIcon = (id: number): string => KingBattleConfig.segment[id]?.icon ?? '';
  /** The highest first. */
  static getSegmentAward = () => KingBattleConfig.segAwards;
  static getRankAwardConfs = (): { readonly conf: RankBandRow }[] =>
    Object.values(KingBattleConfig.award).map((conf) => ({ conf }));
  static getFightNumAward = () => KingBattleConfig.fightAward;

  /** Seconds of the wait for a rival: when the search begins, when the server shall end it, how long it lasts at most. */
  static getMatchDelay = (): number => KingBattleConfig.getNumber('waitingTime');
  static getNpcTime = (): number => KingBattleConfig.getNumber('npcTime');
  static getCpuTime = (): number => KingBattleConfig.getNumber('cpuTime');
  static getMatchTime = (): number => KingBattleConfig.getNumber('userTime') + KingBattleConfig.getCpuTime();
  /** No duel begins in these milliseconds before the end of the season. */
  static getMatchOverTime = (): number => KingBattleConfig.getNumber('OverTime') * 60_000;

  /** How long a search takes at this time of the day. */
  static getWaitTime(): { readonly min: number; readonly sec: number } {
    const now = new Date(clock.date());
    const minutes = 60 * now.getHours() + now.getMinutes();
    const { seconds = 0 } = KingBattleConfig.waits.find(({ from, to }) => isWithin(minutes, from, to)) ?? {};
    return { min: Math.floor(seconds / 60) % 60, sec: seconds % 60 };
  }

  static getShopGoodById = (id: number): Good | undefined => goodOf(KingBattleConfig.shop[id]);
  static getShopRefreshCost = (times: number): Amount => priceAfter(KingBattleConfig.shopPrices, times);
}
