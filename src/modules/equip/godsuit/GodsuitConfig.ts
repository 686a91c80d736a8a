import { splitMuilt, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Drop } from '#common/items/drops.ts';
import type { Tables } from '#framework/start/content.ts';
import { attrRatios } from '../attributes/gearAttrs.ts';
import { GodsuitUpType } from './GodsuitConst.ts';
import type {
  GodsuitAttachRow,
  GodsuitChainRow,
  GodsuitRow,
  GodsuitSetting,
  GodsuitStepRow,
  GodsuitSuitRow,
} from './rows.ts';

/** An entry such as "3,32203:2": what the price is for, and the price. */
interface Offer {
  readonly of: number;
  readonly price: Drop;
}

/** "1,Crown;2,Robe" as numbers and what belongs to them. */
const entriesIn = (cell: string): [number: number, text: string][] =>
  cell === '' ? [] : splitMuilt(cell, ';', ',').map(([number = '', text = '']) => [Number(number), text]);

const offersIn = (cell: string): Offer[] =>
  entriesIn(cell).map(([of, price]) => {
    const { k, v } = toPair(price);
    return { of, price: { id: k, c: v } };
  });

/** Steps by their grade and level, which red dots ask for all the time. */
const ladder = (rows: Rows<GodsuitStepRow>) =>
  new Map(Object.values(rows).map((row) => [`${row.grade}:${row.lv}`, row] as const));

/** The tables of regalia. */
export class GodsuitConfig {
  static init: Settings<'godsuit_init'> = {};
  static base: Rows<GodsuitRow> = {};
  static suit: Rows<GodsuitSuitRow> = {};
  static chains: Rows<GodsuitChainRow> = {};
  static strengthen: Rows<GodsuitStepRow> = {};
  static star: Rows<GodsuitStepRow> = {};
  static attach: Rows<GodsuitAttachRow> = {};
  /** Suits and chains, in order. */
  static sets: { readonly suits: readonly GodsuitSuitRow[]; readonly chains: readonly GodsuitChainRow[] } = {
    suits: [],
    chains: [],
  };
  static ratios = attrRatios('', '');
  private static steps = { levels: ladder({}), stars: ladder({}) };
  private static offers: Readonly<Record<'buy' | 'expend' | 'lock', readonly Offer[]>> = {
    buy: [],
    expend: [],
    lock: [],
  };

  static initConfig(tables: Tables): void {
    const { getInitValue: value } = GodsuitConfig;
    GodsuitConfig.init = settingsOf(tables, 'godsuit_init');
    GodsuitConfig.base = rowsOf(tables, 'godsuit_base');
    GodsuitConfig.suit = rowsOf(tables, 'godsuit_suit');
    GodsuitConfig.chains = rowsOf(tables, 'godsuit_chains');
    GodsuitConfig.sets = { suits: Object.values(GodsuitConfig.suit), chains: Object.values(GodsuitConfig.chains) };
    GodsuitConfig.strengthen = rowsOf(tables, 'godsuit_strengthen');
    GodsuitConfig.star = rowsOf(tables, 'godsuit_star');
    GodsuitConfig.attach = rowsOf(tables, 'godsuit_attach');
    GodsuitConfig.ratios = attrRatios(value('valueRatio'), value('percentRatio'));
    GodsuitConfig.steps = { levels: ladder(GodsuitConfig.strengthen), stars: ladder(GodsuitConfig.star) };
    GodsuitConfig.offers = {
      buy: offersIn(value('buy')),
      expend: offersIn(value('expend')),
      lock: offersIn(value('lock')),
    };
  }

  static getInitValue = (name: GodsuitSetting): string => String(GodsuitConfig.init[name]?.value ?? '');
  static getConfVo = (id: number): GodsuitRow | undefined => GodsuitConfig.base[id];

  private static named = (setting: GodsuitSetting, number: number): string | undefined =>
    entriesIn(GodsuitConfig.getInitValue(setting)).find(([key]) => key === number)?.[1];

  static getPosName = (position: number): string | undefined => GodsuitConfig.named('name', position);
  /** How a slot for refining opens. */
  static getGodsuitDesc = (slot: number): string | undefined => GodsuitConfig.named('deblocking', slot);

  /** The groups of the compose screen. */
  static getLabels = (): { grade: number; name: string }[] =>
    entriesIn(GodsuitConfig.getInitValue('label')).map(([grade, name]) => ({ grade, name }));

  static getInitConf = (position: number, grade = 1): GodsuitRow | undefined =>
    Object.values(GodsuitConfig.base).find((row) => row.position === position && row.grade === grade);

  static getGradeList = (grade: number): GodsuitRow[] =>
    Object.values(GodsuitConfig.base).filter((row) => row.grade === grade);
  static getTypeList = (type: number): GodsuitSuitRow[] =>
    Object.values(GodsuitConfig.suit).filter((row) => row.equiptype === type);
  static getChainsList = (grade: number): GodsuitChainRow[] =>
    Object.values(GodsuitConfig.chains).filter((row) => row.grade === grade);

  /** Nothing beyond the highest level or star of the grade. */
  static getUpgradeConf(grade: number, level: number, type: GodsuitUpType): GodsuitStepRow | null {
    const { levels, stars } = GodsuitConfig.steps;
    return (type === GodsuitUpType.Strength ? levels : stars).get(`${grade}:${level}`) ?? null;
  }

  // ---- refining ----

  /** The price of one refining, by the number of open slots. */
  static getWashMaterial = (open: number): Drop | undefined =>
    GodsuitConfig.offers.expend.find(({ of }) => of === open)?.price;

  /** What `locked` locked slots add to the price of a refining. */
  static getWashLockMaterial(locked: number): Drop | undefined {
    const { lock } = GodsuitConfig.offers;
    const [first] = lock;
    return lock.find(({ of }) => of === locked)?.price ?? (first && { id: first.price.id, c: 0 });
  }

  // ---- room ----

  /** Price of more room; nothing once all the room there is has been bought. */
  static getPackCost = (bought: number): Drop | undefined => GodsuitConfig.offers.buy[bought]?.price;
  static getPackNextVal = (bought: number): number | undefined => GodsuitConfig.offers.buy[bought]?.of;

  static getLimitVolume(bought: number): number | null {
    const { buy } = GodsuitConfig.offers;
    if (bought > buy.length) return null;
    return buy.slice(0, bought).reduce((room, { of }) => room + of, Number(GodsuitConfig.getInitValue('limit')));
  }
}
