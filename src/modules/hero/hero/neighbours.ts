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

/** A piece of gear, as far as heroes look at it. */
export interface WornGear {
  /** Its id in the tables, and its own. */
  readonly id: number;
  readonly u: number;
  getIsCanEquipLvUp(): boolean;
}

export interface WornRelic {
  readonly id: number;
  readonly u: number | undefined;
  getIsCanLvUp(): boolean;
  getIsCanQualityUp(): boolean;
}

interface Equips {
  /** By kind of gear. */
  getEquipByHeroId(hero: number): Partial<Record<number, WornGear>> | undefined;
  getEquipsCountByHeroId(hero: number): number;
  getIdleEquipNum(kind: number): number;
}

interface Relics {
  getArtifactByHid(hero: number): WornRelic | undefined;
  getHasFreeArtifactByHid(kind: number): boolean;
}

/** Weapon, gloves, armour, helmet, shoes and seal, as a hero's page orders its slots. */
export const gearKinds: readonly number[] = [1, 2, 3, 4, 5, 6];

/** The models of what heroes wear. While such a module is absent, nobody wears anything. */
export const gear = {
  equips: (): Equips | undefined => modelOf(ControllerConst.Equip),
  relics: (): Relics | undefined => modelOf(ControllerConst.Artifact),
  charts: (): { getArmorTroops(hero: object, position: number): number } | undefined => modelOf(ControllerConst.Armor),
  wings: (): { getFeatherVoByHid(hero: number): { readonly id: number } | undefined } | undefined =>
    modelOf(ControllerConst.Feather),
};
