import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { type RankBand, rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import type { MapLook } from '#modules/world/world/tables/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** `name`, `icon` and `group` list a value for each kind of snowman: "1,Ember;2,Ice". */
interface SnowmanRow extends MapLook {
  readonly id: number;
  readonly name: string;
  readonly group: string;
  readonly level: number;
  readonly show: string;
}

/** A nature of snowmen with a kind of troops. */
interface TipRow {
  readonly nature: number;
  readonly arms: number;
  readonly backdrop: string;
  readonly picture: string;
  /** Markup: what it is like, and what beats it. */
  readonly skill: string;
}

/** The tables of the snowmen's event. */
export class SnowmanConfig {
  static init: Settings<'snowman_init'> = {};
  static base: Rows<SnowmanRow> = {};
  static tip: Rows<TipRow> = {};
  /** What the places of the ranking bring. */
  static rankAwards: readonly RankBand[] = [];

  static initConfig(tables: Tables): void {
    SnowmanConfig.init = settingsOf(tables, 'snowman_init');
    SnowmanConfig.base = rowsOf(tables, 'snowman_base');
    SnowmanConfig.tip = rowsOf(tables, 'snowman_tip');
    SnowmanConfig.rankAwards = rankBandsOf(SnowmanConfig.getInitValue('rankAwards'));
  }

  static getInitValue = (key: Setting<'snowman_init'>): string | undefined => SnowmanConfig.init[key]?.value;
  static getViewData = (nature: number, arms: number) =>
    Object.values(SnowmanConfig.tip).find((row) => row.nature === nature && row.arms === arms);
  static getConfVo = (id: number): SnowmanRow | undefined => SnowmanConfig.base[id];

  /** The row with the name, the picture and the army of the snowman that is out; of the first kind while the event is not loaded. */
  static getCurrent(id: number): SnowmanRow | undefined {
    const row = SnowmanConfig.getConfVo(id);
    const chosen = (list: string): string =>
      modelOf(ControllerConst.Snowman)?.getSnowmanData(list) ?? list.split(/[,;]/)[1] ?? '';
    return row && { ...row, name: chosen(row.name), icon: chosen(row.icon), group: chosen(row.group) };
  }
}
