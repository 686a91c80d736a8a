import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type Amount, amountsOf } from '#common/goods/offers.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

interface ExpeditionGood {
  /** What is sold, and its price: "30001:5". */
  readonly id: string;
  readonly cost: string;
  readonly buymax: number;
  readonly place: number;
}

/** What stands in the place of a text that the tables lack. */
const missing = '未配置'; // as written

export class PassGeneralConfig {
  static init: Settings<'expedite_init'> = {};
  static goods: Rows<ExpeditionGood> = {};
  static chat: Rows<{ readonly word: string }> = {};
  /** Price of each refresh of the shop; the last one holds for all further ones. */
  static refCost: readonly Amount[] = [];

  static initConfig(tables: Tables): void {
    PassGeneralConfig.init = settingsOf(tables, 'expedite_init');
    PassGeneralConfig.goods = rowsOf(tables, 'expedite_goods');
    PassGeneralConfig.chat = rowsOf(tables, 'expedite_chat');
    PassGeneralConfig.refCost = amountsOf(PassGeneralConfig.getInitValue('refCost'));
  }

  static getInitValue = (key: Setting<'expedite_init'>): string =>
    String(PassGeneralConfig.init[key]?.value ?? missing);
  static getWordsById = (id: number): string => PassGeneralConfig.chat[id]?.word ?? missing;
}
