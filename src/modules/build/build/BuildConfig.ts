import { splitMuilt } from '#common/cells/pairs.ts';
import { later } from '#framework/later.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import * as levels from './tables/levels.ts';
import { getBuyReliveCost, getCostByTime, getCureById, getEffByBuildId } from './tables/prices.ts';
import type * as Row from './tables/rows.ts';
import { city, getInitValue, takeTables } from './tables/tables.ts';

/** Troops a minute, where the setting says nothing. */
const usualTrainSpeed = 50;

const setting = (name: Setting<'build_init'>) => (): number => Number(getInitValue(name));

/** What a barracks, a plot ... of that type gains by a level of rebuilding: its type, the price, the two bonuses. */
const getReformData = (type: number, level: number): string[] | undefined =>
  splitMuilt(city.reform[level]?.effect ?? '', ';', ',').find(([of]) => Number(of) === type);

/** The tables of the city: what buildings cost, take and give. */
export const BuildConfig = {
  initConfig: (tables: Tables): void => takeTables(tables),

  get init() {
    return city.init;
  },
  get base() {
    return city.base;
  },
  get location() {
    return city.location;
  },
  get data() {
    return city.data;
  },
  get time() {
    return city.time;
  },
  get trap() {
    return city.trap;
  },
  get trapAttrs() {
    return city.trapAttrs;
  },
  get trapMakeCost() {
    return city.trapMakeCost;
  },
  get wall() {
    return city.wall;
  },
  get jail() {
    return city.jail;
  },
  get officer() {
    return city.officer;
  },
  get officertype() {
    return city.officertype;
  },
  get reform() {
    return city.reform;
  },
  get ship() {
    return city.ship;
  },
  get decorate() {
    return city.decorate;
  },

  getInitValue,
  getRecruitBaseSpeed: (): number => Math.trunc(Number(getInitValue('baseSpeed'))) || usualTrainSpeed,
  getLabourYield: setting('labourYield'),
  getExecuteBuff: setting('executeBuff'),
  getRansomMin: setting('ransomMin'),
  getRansomParm: setting('ransomParm'),
  getForceNum: setting('ransomLimit'),
  getForceDesc: (): string => String(getInitValue('ransomDes')),

  getBaseById: (building: number): Row.BaseRow | undefined => city.base[building],
  getBaseByType: (type: number): Row.BaseRow | undefined => Object.values(city.base).find((row) => row.type === type),
  getJailDataByLv: (level: number): Row.JailRow | undefined => city.jail[level],
  ...levels,

  getCostByTime,
  getBuyReliveCost,
  getCureById,
  getEffByBuildId,

  getOfficial: (effect: number): Row.OfficerRow[] =>
    Object.values(city.officer).filter(({ classify }) => classify === effect),
  getOfficialConf: (id: number): Row.OfficerRow | undefined => city.officer[id],
  getOfficialTypeById: (id: number): number | undefined => city.officer[id]?.type,

  getReformData,
  /** The highest level of rebuilding for a type; 0 if it can't be rebuilt. */
  getReformMaxValue: (type: number): number =>
    Math.max(0, ...Object.keys(city.reform).map((level) => (getReformData(type, Number(level)) ? Number(level) : 0))),

  /** What a ship of pirates may leave behind, by the troops that it has at one of its strengths, 1 to 3. */
  getPirateShow(strength: number, troops: number): string | undefined {
    const key = (['', 'group1', 'group2', 'group3'] as const)[strength];
    return (key && Object.values(city.ship).find((row) => row[key] === troops)?.show) || undefined;
  },

  getDecorate: () => city.decorate,
  getDecorateById: (id: number): Row.DecorateRow | undefined => city.decorate[id],
};

later.BuildConfig = BuildConfig;
