import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeroModel } from './HeroModel.ts';

export const modelOfHeroes = (): HeroModel | undefined => modelOf(ControllerConst.Hero);

export const levelOfLord = (): number => modelOf(ControllerConst.Avatar)?.getLv() ?? 0;

export const buffOfHeroes = (kind: number, attribute: number): number =>
  modelOf(ControllerConst.Buff)?.getHeroBuffVal(kind, attribute) ?? 0;

export const buffOfCarry = (): number =>
  modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(EffectTypeIds.Carry) ?? 0;

/** Weapon, helmet, armour, boots, necklace and seal, as a hero's page orders its slots. */
export const gearKinds: readonly number[] = [1, 2, 3, 4, 5, 6];

/** The models of what heroes wear. While such a module is absent, nobody wears anything. */
export const gear = {
  equips: () => modelOf(ControllerConst.Equip),
  relics: () => modelOf(ControllerConst.Artifact),
  charts: () => modelOf(ControllerConst.Armor),
  wings: () => modelOf(ControllerConst.Feather),
};
