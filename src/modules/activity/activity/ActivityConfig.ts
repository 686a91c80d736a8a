import { type Rows, rowsOf, type Settings, settingsOf, type TableFor } from '#common/cells/tables.ts';
import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { Tables } from '#framework/start/content.ts';

/** A version of an event, a row of `activity_base`. */
export interface EventRow {
  readonly id: number;
  readonly ver: number;
  /** `ActivityType` */
  readonly type: number;
  /** Its place among the tabs and signs. */
  readonly order: number;
  readonly name: string;
  /** Its name where there is little room. */
  /** What it is about, below its name. */
  readonly line?: string;
  readonly icon: string;
  readonly banner: string;
  /** Its rules, as markup. */
  readonly describe: string;
  /** Each event reads it in its own way. */
  readonly otherparam?: string | number;
  /** Its signs on the home screen, "hero/luBu;icon/gift". */
  readonly screenicon?: string | number;
  /** 1: they shine. */
  readonly screeneffect: number;
}

/** What the third recruit event features in one of its versions, each a list. */
interface FeatureRow {
  readonly cost: string;
  /** Draws with which the hero comes at the latest. */
  readonly herotime: number;
  readonly hero: string;
  readonly artifact: string;
}

/**
 * The rows of an event's own table, by the event's id. `ownTables` names the table, and the event adds its rows in its
 * folder, with `declare module`: `MarketActVo.ts` shows it.
 */
export interface EventTables {
  [ActivityIds.TIMELIMIT_RECRUIT3]: FeatureRow;
}

const ownTables = {
  [ActivityIds.GROW_FUND]: 'activity_fund',
  [ActivityIds.CHICKEN]: 'activity_chicken',
  [ActivityIds.LIMIT_DELIVERY]: 'activity_tasks',
  [ActivityIds.RED_PACKET]: 'activity_redbag',
  [ActivityIds.MONTHLY_CARD]: 'activity_monthcard',
  [ActivityIds.TURNTABLE]: 'activity_turntable',
  [ActivityIds.SPECIAL_SALE]: 'activity_sale',
  [ActivityIds.SEVENDAY]: 'activity_sevenday',
  [ActivityIds.DAILY_CLOCK]: 'activity_clock',
  [ActivityIds.BATTLE_RANK]: 'activity_dragonrank',
  [ActivityIds.STRENGTH_RANK]: 'activity_strengthrank',
  [ActivityIds.DAILY_GIFT]: 'activity_daygift',
  [ActivityIds.GIFT_RECHARGE]: 'activity_giftkey',
  [ActivityIds.TOTAL_RECHARGE]: 'activity_addrecharge',
  [ActivityIds.GATHER_ACT]: 'activity_gather',
  [ActivityIds.FEAT_ACT]: 'activity_feat',
  [ActivityIds.PALACE_UPG]: 'activity_palace',
  [ActivityIds.HERO_TRAIN]: 'activity_hero',
  [ActivityIds.CONSUM_REBATE]: 'activity_consume',
  [ActivityIds.RECHARGE_REBATE]: 'activity_recharge',
  [ActivityIds.COLLECTGIFT]: 'activity_collection',
  [ActivityIds.ARMYEXPLORE_ACT]: 'activity_explore',
  [ActivityIds.HEROLIMITBUY_ACT]: 'activity_fragment',
  [ActivityIds.TRAVEL_COUNTRY]: 'activity_travel',
  [ActivityIds.INTEND]: 'activity_intend',
  [ActivityIds.COIN_TREASURE]: 'activity_goldcoin',
  [ActivityIds.ELIMINATEGAME_ACT]: 'activity_eliminate',
  [ActivityIds.PALACE_GIFT]: 'activity_giftpalace',
  [ActivityIds.MARKET_ACT]: 'activity_market',
  [ActivityIds.TIMELIMIT_RECRUIT3]: 'activity_newdraw',
  [ActivityIds.FEATHERFOSTER]: 'activity_wing',
  [ActivityIds.PAYFRAMENT]: 'activity_payfragment',
  [ActivityIds.PAYSTORE]: 'activity_paystore',
  [ActivityIds.Lup]: 'activity_giftlord',
  [ActivityIds.Dcp]: 'activity_giftdragon',
} as const satisfies Record<keyof EventTables, string> & Record<number, string>;
type TablesWithRows = { readonly [Id in keyof EventTables]: TableFor<EventTables[Id], (typeof ownTables)[Id]> };

const limited = 3;

/** The rows in lists, by the number in one of their columns. */
function grouped(rows: readonly EventRow[], column: 'id' | 'type'): ReadonlyMap<number, readonly EventRow[]> {
  const lists = new Map<number, EventRow[]>();
  for (const row of rows) {
    const list = lists.get(Number(row[column]));
    if (list) list.push(row);
    else lists.set(Number(row[column]), [row]);
  }
  return lists;
}

/** The tables of the events. Hubs and home screen ask for every event at each notice, so the rows are found by their ids. */
export class ActivityConfig {
  static init: Settings<'activity_init'> = {};
  static base: Rows<EventRow> = {};
  private static own: Readonly<Record<number, Rows<unknown>>> = {};
  private static byEvent: ReadonlyMap<number, readonly EventRow[]> = new Map();
  private static byType: ReadonlyMap<number, readonly EventRow[]> = new Map();
  private static events: ReadonlyMap<number, readonly number[]> = new Map();

  static initConfig(tables: Tables): void {
    ActivityConfig.init = settingsOf(tables, 'activity_init');
    ActivityConfig.base = rowsOf(tables, 'activity_base');
    ActivityConfig.own = Object.fromEntries(
      Object.entries(ownTables satisfies TablesWithRows).map(([event, table]) => [event, rowsOf(tables, table)]),
    );
    const rows = Object.values(ActivityConfig.base);
    ActivityConfig.byEvent = grouped(rows, 'id');
    ActivityConfig.byType = grouped(rows, 'type');
    ActivityConfig.events = new Map(
      [...ActivityConfig.byType].map(([type, ofType]) => [type, [...new Set(ofType.map(({ id }) => Number(id)))]]),
    );
  }

  /** The row of a version. Both numbers may come as texts. */
  static getActivityBase = (event: number | string, version: number | string | undefined): EventRow | undefined =>
    ActivityConfig.byEvent.get(Number(event))?.find(({ ver }) => Number(ver) === Number(version));

  /** The first row of an event, whatever its version. */
  static getActivityVo = (event: number): EventRow | undefined => ActivityConfig.byEvent.get(Number(event))?.[0];

  /** The event's own table, if it has one. */
  static getActivitySub = <Id extends number>(
    event: Id,
  ): Rows<Id extends keyof EventTables ? EventTables[Id] : unknown> | undefined =>
    ActivityConfig.own[event] as Rows<Id extends keyof EventTables ? EventTables[Id] : unknown> | undefined;

  /** Ids of the events of an `ActivityType`, in the order of the table. */
  static getActivitysByType = (type: number): readonly number[] => ActivityConfig.events.get(type) ?? [];

  static getActivityOrder = (event: number): number | undefined => ActivityConfig.getActivityVo(event)?.order;

  /** `ActivityType`; −1 for an event without a row. */
  static getActivityType = (event: number): number => ActivityConfig.getActivityVo(event)?.type ?? -1;

  /** One of the signs of an event's version on the home screen; the first if there is none at that index. */
  static getActivityShow(version: number, event: number, index = 0): string | undefined {
    const signs = ActivityConfig.getActivityBase(event, version)?.screenicon;
    if (!signs) return undefined;
    const names = String(signs).split(';');
    return names[index] ?? names[0];
  }

  /** 1: the signs of an event's version shine. */
  static getActivityShowEffet = (version: number, event: number): number =>
    ActivityConfig.getActivityBase(event, version)?.screeneffect ?? 0;

  /** The versions of all limited packs. */
  static getType3Data = (): readonly EventRow[] => ActivityConfig.byType.get(limited) ?? [];

  /** What the third recruit event features: each an id, a count and its chance. */
  static getTimeLimt3Conf(event: typeof ActivityIds.TIMELIMIT_RECRUIT3, version: number) {
    const row = ActivityConfig.getActivitySub(event)?.[version];
    if (!row) return undefined;
    const idsOf = (cell: string): readonly string[] => String(cell).split(',');
    return { ...row, hero: idsOf(row.hero), artifact: idsOf(row.artifact) };
  }

  /** The three ways to earn honour for the alliance. */
  static getLeagueHornourTask(): { readonly icon: string; readonly taskTitle: string; readonly desc: string }[] {
    const record = modelOf(ControllerConst.LeagueHornour)?.actData;
    const row = (icon: string, title: number, text: number, { k, v }: Reward) => ({
      icon,
      taskTitle: App.tr(title),
      desc: App.tr(text, formatStock(k), formatStock(v)),
    });
    if (!record) return [];
    return [
      row('icon/gather', 1457, 1460, record.collectConf),
      row('icon/bag', 1458, 1461, record.robConf),
      row('icon/swords', 1459, 1462, record.militaryConf),
    ];
  }
}
