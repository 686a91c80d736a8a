import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import type { LevelRow } from './rows.ts';
import { buffSum, city } from './tables.ts';

/** What the levels of buildings give, and how long they take. */

type Column = {
  [Key in keyof LevelRow]-?: LevelRow[Key] extends number | undefined ? Key : never;
}[keyof LevelRow];

/** Type of the buffs with which more troops can be trained at once. */
const trainBatch = 29;

/** 0 below the first level. */
const column =
  (name: Column) =>
  (level: number): number =>
    Number((level > 0 && city.data[level]?.[name]) || 0);

export const getBuildDataByLv = (level: number): LevelRow | undefined => (level > 0 ? city.data[level] : undefined);
export const getCrpByLv = column('barracks');
export const getTrainSpeedValueByLv = column('trainspeed');
export const getStrengthByLv = column('strength');
export const getIncreaseByLv = column('increase');
export const getStorageByLv = column('storage');
export const getExchangeMaxByLv = column('exchangemax');
export const getProduceSpeedByLv = column('producespeed');
const trainLimit = column('trainlimit');

/** Troops that can be trained at once. The kind is that of `getEffByBuildId`. */
export const getTrainLimitByLv = (level: number, troops: number): number =>
  Math.floor(trainLimit(level) * (1 + buffSum(trainBatch, troops)));

/** Seconds, not rounded, until a building reaches the level. The columns have the numbers of the buildings. */
export function getBuildUpTime(level: number, building: number): number {
  const time = Number(city.time[level]?.[`time${building}`] ?? 0);
  return (time * (1 - buffSum(EffectTypeIds.BuildTime))) / (1 + buffSum(EffectTypeIds.BuildSpeed));
}
