import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { OfficialEffect } from '#framework/ids/OfficialEffect.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { buffSum } from '../build/tables/tables.ts';
import type { HospitalVo } from './HospitalVo.ts';

/** The rules of healing. Bonuses are added in the order in which they stand here. */

/** Troops a minute, where the setting says nothing. */
const usualSpeed = 50;

const reform = ({ type, rl }: HospitalVo, bonus: 2 | 3): number =>
  Number(BuildConfig.getReformData(type, rl)?.[bonus] ?? 0);

/** How many wounded have a bed. */
export function bedsOf(hospital: HospitalVo): number {
  const beds = BuildConfig.getBuildDataByLv(hospital.level)?.hospital ?? 0;
  return Math.floor(beds * (1 + buffSum(EffectTypeIds.HospitalMaxCount) + reform(hospital, 3)));
}

/** Seconds until `count` wounded are healed. */
export function cureTime(hospital: HospitalVo, count: number): number {
  if (count <= 0) return 0;
  const base = Math.trunc(Number(BuildConfig.init.cureSpeed?.value)) || usualSpeed;
  const faster =
    1 + BuildConfig.getTrainSpeedValueByLv(hospital.level) + reform(hospital, 2) + buffSum(EffectTypeIds.CureSpeed);
  const officers: number = modelOf(ControllerConst.Hero)?.getOfficialAddById(OfficialEffect.CURE) ?? 0;
  const shorter = 1 - buffSum(EffectTypeIds.CureArmyTime) - officers;
  return Math.max(1, Math.ceil((60 / (base * faster)) * count * shorter));
}

/** What it takes to heal them, by resource: troops (`ResourceConst`) and how many of them. */
export function cureCost(chosen: ReadonlyMap<number, number>): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [troops, count] of chosen) {
    if (count <= 0) continue;
    for (const [id, amount] of Object.entries(BuildConfig.getCureById(troops, count)))
      sums.set(Number(id), (sums.get(Number(id)) ?? 0) + amount);
  }
  return sums;
}
