import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { OfficialEffect } from '#framework/ids/OfficialEffect.ts';
import { modelOf } from '#framework/modelOf.ts';
import { buffSum } from '#modules/build/build/tables/tables.ts';

/** Seconds of study after what buffs and the officer of the Academy save. */
export function studyTime(seconds: number): number {
  const heroes = modelOf(ControllerConst.Hero);
  const saved = buffSum(EffectTypeIds.ScienceTime) + (heroes?.getOfficialAddById(OfficialEffect.TNOLY) ?? 0);
  return (seconds * (1 - saved)) / (1 + buffSum(EffectTypeIds.ScienceSpeed));
}
