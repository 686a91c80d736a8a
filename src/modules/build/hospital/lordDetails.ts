/*
 * Supplies detail value 51 of the lord's profile with the number of beds, whether or not wounded
 * lie in them.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';
import { BuildConfig } from '../build/BuildConfig.ts';

/** Wounded troops for which there is room. */
function hospitalRoom(): number {
  const hospital = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.HOSPITAL);
  if (!hospital) return 0;
  const base = BuildConfig.getBuildDataByLv(hospital.level)?.hospital ?? 0;
  const reform = Number(BuildConfig.getReformData(hospital.type, hospital.rl)?.[3] ?? 0);
  const buffs = modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(EffectTypeIds.HospitalMaxCount) ?? 0;
  // Follows the same rule as `bedsOf` in curing.ts, so change both together. Bonuses are added
  // before multiplying: 1000 beds with 0.25 and 0.5 give 1750.
  return Math.floor(base * (1 + buffs + reform));
}

addDetailValues({ 51: hospitalRoom });
