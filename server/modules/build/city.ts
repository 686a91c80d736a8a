import { nextMinute } from '#modules/world/world/rules/prosperity.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { OpenBy } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { mendingOf } from '../../core/prosperity.ts';
import { refill } from '../../core/refill.ts';
import { standings } from '../../core/situations.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';

export interface Building {
  /** The building's id. */
  readonly tid: number;
  readonly loc: number;
  lv: number;
  /** Level of its reform. */
  rl: number;
}

interface City {
  /** By place. */
  readonly buildings: Map<number, Building>;
  /** Places that have opened. */
  readonly open: Set<number>;
  /** Up to when its plots have yielded, in seconds, and how much of each resource still grows there, in parts of 3600. */
  harvested: number;
  readonly grown: number[];
  /** The last minute whose harvest lies in the Warehouse. */
  broughtIn: number;
}

/** Seconds. */
const minute = 60;
/** Kind of opening of what only an event brings. */
const byEvent = 6;

/** The buildings of a lord and what they yield. Works on them are the module `build`'s. */
export const city: GameModule<City> = {
  state(lord) {
    const { palace } = standings[lord.situation];
    const buildings = new Map<number, Building>();
    // Each building can rise by a level: the Palace finds what it asks for, and all others have not caught up with it.
    const levels = new Map([
      [Buildings.palace, palace],
      ...pairs(lord.tables.text('build_data', palace + 1, 'buildlimit')),
    ]);
    const put = (tid: number, loc: number) =>
      buildings.set(loc, { tid, loc, lv: Math.max(1, palace - 1, levels.get(tid) ?? 0), rl: 0 });
    put(Buildings.palace, Buildings.palace);
    for (const { id, location, islevel, show, open } of lord.tables.rows('build_base')) {
      const stands = islevel && (lord.situation !== 'new' || !show) && meets(lord, palace, open);
      if (stands && location && !buildings.has(location)) put(id, location);
    }
    for (const { location, typeid, open } of lord.tables.rows('build_location')) {
      const types = typeid.split(';').map(Number);
      const stands = lord.situation !== 'new' && meets(lord, palace, open);
      if (stands) put(types[location % types.length] ?? 0, location);
    }
    return { buildings, open: new Set(), harvested: lord.since, grown: [], broughtIn: lord.since };
  },

  goals: { building: (lord, building) => levelOf(lord, building) },

  settle(lord) {
    openPlots(lord);
    yieldAndMend(lord);
    const { record, tables } = lord;
    const isFirst = record.pm === 0;
    record.pm = 500 + 40 * Math.round(levelOf(lord, Buildings.palace) ** 2);
    record.plv = Math.max(
      1,
      ...tables.rows('avatar_prosperity').map((row) => (row.value <= record.pm ? row.level : 1)),
    );
    // Who has lost everything sees his city burn.
    if (isFirst) record.pro = lord.situation === 'poor' ? Math.floor(record.pm * 0.3) : record.pm;
    // A higher Palace has room for more of it.
    mend(lord);
  },

  power(lord) {
    let sum = 0;
    for (const { tid, lv } of lord.of(city).buildings.values()) {
      sum += lord.tables.number('build_data', lv, 'strength') * lord.tables.number('build_base', tid, 'strengthpram');
    }
    return sum;
  },
};

/** Conditions such as `1:12`. What quests and battles open is open here, as long as there are none. */
function meets({ record }: Lord, palace: number, condition: string | number | undefined): boolean {
  return pairs(condition).every(([kind, value]) => {
    if (kind === OpenBy.lordLevel) return record.lv >= value;
    if (kind === OpenBy.palaceLevel) return palace >= value;
    return kind !== byEvent;
  });
}

/** Level of a building, or of the highest plot of its kind. */
export function levelOf(lord: Lord, building: number): number {
  let level = 0;
  for (const { tid, lv } of lord.of(city).buildings.values()) if (tid === building && lv > level) level = lv;
  return level;
}

/** What a level of reform costs, and its two bonuses, as shares of 1. */
export function reformOf(lord: Lord, { tid, rl }: Building, level = rl): { price: string; bonuses: [number, number] } {
  if (level === 0) return { price: '', bonuses: [0, 0] };
  const type = lord.tables.number('build_base', tid, 'type');
  const entries = lord.tables
    .text('build_reform', level, 'effect')
    .split(';')
    .map((entry) => entry.split(','));
  const [, price = '', first = 0, second = 0] = entries.find(([of]) => Number(of) === type) ?? [];
  return { price, bonuses: [Number(first), Number(second)] };
}

function openPlots(lord: Lord): void {
  const { open } = lord.of(city);
  const palace = levelOf(lord, Buildings.palace);
  const places = [...lord.tables.rows('build_base'), ...lord.tables.rows('build_location')];
  const uls = places
    .filter((row) => row.location && !open.has(row.location) && meets(lord, palace, row.open))
    .map(({ location }) => location);
  if (uls.length === 0) return;
  for (const place of uls) open.add(place);
  lord.push('BUILD_PUSH', { uls });
}

type Output = 'wood' | 'stone' | 'iron' | 'farm' | 'gem';
const outputs: readonly [column: Output, resource: number, key: 'w' | 'st' | 'i' | 'f' | 'sil', effect: number][] = [
  ['wood', Resources.wood, 'w', Effects.woodOutput],
  ['stone', Resources.stone, 'st', Effects.stoneOutput],
  ['iron', Resources.iron, 'i', Effects.ironOutput],
  ['farm', Resources.grain, 'f', Effects.grainOutput],
  ['gem', Resources.silver, 'sil', Effects.silverOutput],
];

/** What the whole city yields in an hour, by resource. */
export function outputOf(lord: Lord): Amount[] {
  const { tables, record } = lord;
  const buildings = [...lord.of(city).buildings.values()];
  const share = 1 + tables.number('avatar_prosperity', record.plv, 'produce');
  const more = lord.realm.output(lord);
  return outputs.map(([column, resource, , effect]) => {
    const plotOutput = (building: Building) =>
      Math.ceil(
        3600 *
          tables.number('build_data', building.lv, 'increase') *
          tables.number('build_base', building.tid, `in_${column}`),
      ) *
      (1 + reformOf(lord, building).bonuses[0]);
    const sum = buildings.reduce((all, building) => all + plotOutput(building), 0);
    return [resource, Math.ceil(sum * share * (1 + more + bonus(lord, effect)))];
  });
}

/** How much of each resource the warehouse adds by itself, and how much no enemy can take. Before it stands, as its first level. */
export function warehouseOf(lord: Lord): { room: number; safe: number } {
  const none: Building = { tid: Buildings.warehouse, loc: Buildings.warehouse, lv: 1, rl: 0 };
  const building = lord.of(city).buildings.get(Buildings.warehouse) ?? none;
  const [room, safe] = reformOf(lord, building).bonuses;
  return {
    room: Math.round(lord.tables.number('build_data', building.lv, 'storage') * (1 + room)),
    safe: Math.round(lord.tables.number('build_data', building.lv, 'protect') * (1 + safe)),
  };
}

/** How much the city can hold: in the warehouse, on the plots of that kind, and by what its scholars have found. */
export function roomsOf(lord: Lord): Amount[] {
  const { room } = warehouseOf(lord);
  const plots = [...lord.of(city).buildings.values()].filter(({ tid }) => tid !== Buildings.warehouse);
  return outputs.map(([column, resource]) => {
    const onPlots = plots.reduce((sum, plot) => {
      const share = lord.tables.number('build_base', plot.tid, `sto_${column}`);
      const storage = share > 0 ? Math.ceil(lord.tables.number('build_data', plot.lv, 'storage') * share) : 0;
      return storage > 0 ? sum + storage * (1 + reformOf(lord, plot).bonuses[0]) : sum;
    }, 0);
    return [resource, Math.round((room + onPlots) * (1 + bonus(lord, Effects.storage)))];
  });
}

/** A burning city yields half, a ruined one nothing. */
function fruitfulness({ record, tables }: Lord): number {
  const isBelow = (share: Setting<'world_init'>) => record.pro < tables.setting('world_init', share) * record.pm;
  if (!isBelow('firePercent')) return 1;
  return isBelow('stopProduction') ? 0 : 0.5;
}

/** The plots yield up to a second, at the rates that have held since the last one: every change of them settles him. */
function grow(lord: Lord, until: number): void {
  const state = lord.of(city);
  const seconds = until - state.harvested;
  if (seconds <= 0) return;
  state.harvested = until;
  const share = fruitfulness(lord);
  // What ends in this very second has helped so far.
  lord.asOf(until - 1, () => {
    for (const [i, [, hourly]] of outputOf(lord).entries())
      state.grown[i] = (state.grown[i] ?? 0) + hourly * seconds * share;
  });
}

/** Every whole minute brings its share, until the warehouse is full. */
function harvest(lord: Lord): void {
  const state = lord.of(city);
  const passed = Math.floor((lord.now - state.broughtIn) / minute);
  if (passed > 0) {
    state.broughtIn += passed * minute;
    grow(lord, state.broughtIn);
    const { record } = lord;
    for (const [i, [resource, room]] of roomsOf(lord).entries()) {
      const [, , key = 'w'] = outputs[i] ?? [];
      const amount = Math.floor((state.grown[i] ?? 0) / 3600);
      state.grown[i] = (state.grown[i] ?? 0) % 3600;
      const more = Math.max(0, Math.min(amount, room - record[key]));
      if (more === 0) continue;
      record[key] += more;
      lord.absence.earn([resource, more]);
    }
  }
  grow(lord, lord.now);
}

/** The city's prosperity comes back. */
function mend(lord: Lord): void {
  const { record, tables } = lord;
  const mending = mendingOf(tables);
  refill(lord, 'pro', 'pcd', {
    most: record.pm,
    every: minute,
    step: () => nextMinute(mending, record.pro, record.pm),
  });
}

/** Up to now. While the city burns, each step of its mending comes in its own time: it changes what the plots yield. */
function yieldAndMend(lord: Lord): void {
  const { due } = lord;
  while (due.pcd > 0 && due.pcd < lord.now && fruitfulness(lord) < 1)
    lord.asOf(due.pcd, () => {
      harvest(lord);
      mend(lord);
    });
  harvest(lord);
  mend(lord);
}
