import { toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, settingsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type * as Row from './rows.ts';

const trapsBy = <Value>(tables: Tables, read: (row: Row.TrapRow) => Value): Rows<Value> =>
  Object.fromEntries(
    Object.entries(rowsOf<Row.TrapRow, 'build_trap'>(tables, 'build_trap')).map(([id, row]) => [id, read(row)]),
  );

const readTables = (tables: Tables) => ({
  init: settingsOf(tables, 'build_init'),
  base: rowsOf<Row.BaseRow, 'build_base'>(tables, 'build_base'),
  location: rowsOf<Row.LocationRow, 'build_location'>(tables, 'build_location'),
  data: rowsOf<Row.LevelRow, 'build_data'>(tables, 'build_data'),
  time: rowsOf<{ readonly [seconds: `time${number}`]: number }, 'build_time'>(tables, 'build_time'),
  trap: rowsOf<Row.TrapRow, 'build_trap'>(tables, 'build_trap'),
  /** What a trap is measured by, and what one costs: items and amounts. */
  trapAttrs: trapsBy(tables, AttrConfig.parseAttr),
  trapMakeCost: trapsBy(tables, ({ resoucost }) => toPairList(resoucost).map(({ k, v }) => [k, v] as const)),
  wall: rowsOf<Row.WallRow, 'build_wall'>(tables, 'build_wall'),
  jail: rowsOf<Row.JailRow, 'build_jail'>(tables, 'build_jail'),
  officer: rowsOf<Row.OfficerRow, 'build_officer'>(tables, 'build_officer'),
  officertype: rowsOf<Row.OfficerTypeRow, 'build_officertype'>(tables, 'build_officertype'),
  reform: rowsOf<Row.ReformRow, 'build_reform'>(tables, 'build_reform'),
  ship: rowsOf<Row.ShipRow, 'build_ship'>(tables, 'build_ship'),
  decorate: rowsOf<Row.DecorateRow, 'build_decorate'>(tables, 'build_decorate'),
});

/** The city's tables. */
export let city = readTables({});

export function takeTables(tables: Tables): void {
  city = readTables(tables);
}

export function getInitValue(name: Setting<'build_init'>): string | number {
  const row = city.init[name];
  if (!row) throw new Error(`build_init has no ${name}`);
  return row.value;
}

/** What all live buffs add, as a share of 1; with a kind of troops only what is for them. */
export const buffSum = (type: number, troops = 0): number =>
  modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(type, troops) ?? 0;
