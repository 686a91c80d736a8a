import { toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type * as Row from './rows.ts';

const trapsBy = <Value>(tables: Tables, read: (row: Row.TrapRow) => Value): Rows<Value> =>
  Object.fromEntries(Object.entries(rowsOf<Row.TrapRow>(tables, 'build_trap')).map(([id, row]) => [id, read(row)]));

const readTables = (tables: Tables) => ({
  init: rowsOf<Row.SettingRow>(tables, 'build_init'),
  base: rowsOf<Row.BaseRow>(tables, 'build_base'),
  location: rowsOf<Row.LocationRow>(tables, 'build_location'),
  data: rowsOf<Row.LevelRow>(tables, 'build_data'),
  time: rowsOf<Readonly<Record<string, number>>>(tables, 'build_time'),
  trap: rowsOf<Row.TrapRow>(tables, 'build_trap'),
  /** What a trap is measured by, and what one costs: items and amounts. */
  trapAttrs: trapsBy(tables, AttrConfig.parseAttr),
  trapMakeCost: trapsBy(tables, ({ resoucost }) => toPairList(resoucost).map(({ k, v }) => [k, v] as const)),
  wall: rowsOf<Row.WallRow>(tables, 'build_wall'),
  jail: rowsOf<Row.JailRow>(tables, 'build_jail'),
  officer: rowsOf<Row.OfficerRow>(tables, 'build_officer'),
  officertype: rowsOf<Row.OfficerTypeRow>(tables, 'build_officertype'),
  reform: rowsOf<Row.ReformRow>(tables, 'build_reform'),
  ship: rowsOf<Row.ShipRow>(tables, 'build_ship'),
  decorate: rowsOf<Row.DecorateRow>(tables, 'build_decorate'),
});

/** The city's tables. */
export let city = readTables({});

export function takeTables(tables: Tables): void {
  city = readTables(tables);
}

export function getInitValue(name: string): string | number {
  const row = city.init[name];
  if (!row) throw new Error(`build_init has no ${name}`);
  return row.value;
}

/** What all live buffs add, as a share of 1; with a kind of troops only what is for them. */
export const buffSum = (type: number, troops = 0): number =>
  modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(type, troops) ?? 0;
