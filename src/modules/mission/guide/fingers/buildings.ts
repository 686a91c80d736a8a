/** Which fingers belong to the buildings of the city. */
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { type Finger, GuideConst } from '#framework/ids/GuideConst.ts';

type Building = keyof typeof BuildId;

/** What of a building a finger can point at: its picture, a button of its ring, or the sign over its roof. */
export type Spot = 'self' | 'create' | 'levelUp' | 'speedUp' | 'enter' | 'train' | 'trap' | 'freeSign' | 'doneSign';

// biome-ignore format: one line a building
const fingers: Partial<Record<Building, Partial<Record<Spot, Finger>>>> = {
  PALACE: { self: 'palace_build', levelUp: 'palace_lv_btn', speedUp: 'palace_speed_btn', enter: 'palace_official_btn', freeSign: 'palace_free_btn' },
  HEROS: { self: 'buyhero_build' },
  TECHNOLOGY: { self: 'tnoly_build', create: 'tnoly_create_btn', enter: 'tnoly_research_btn', freeSign: 'tnoly_speed_bubble' },
  WAREHOUSE: { self: 'storage_build', create: 'storage_create_btn', levelUp: 'storage_lv_btn', freeSign: 'storage_free_bubble' },
  INFANTRY: { self: 'infantry_build', create: 'infantry_create_btn', train: 'infantry_train_btn', freeSign: 'infantry_free_bubble', doneSign: 'infantry_speed_bubble' },
  SOWAR: { self: 'sowar_build', create: 'sowar_create_btn', levelUp: 'sowar_lvup_btn', train: 'sowar_train_btn', freeSign: 'sowar_free_bubble' },
  ARCHER: { self: 'archer_build', create: 'archer_create_btn', levelUp: 'archer_lvup_btn', train: 'archer_train_btn', freeSign: 'archer_free_bubble' },
  SCHEMER: { self: 'schemer_build', create: 'schemer_create_btn', levelUp: 'schemer_lvup_btn', train: 'schemer_train_btn', freeSign: 'schemer_free_bubble' },
  TACTICALCENTER: { self: 'warhall_build' },
  CITYWALL: { self: 'citywall_build', trap: 'citywall_citytrap_btn' },
  HOSPITAL: { self: 'hospital_build', create: 'hospital_create_btn', levelUp: 'hospital_lvup_btn', freeSign: 'hospital_free_bubble' },
  ARENA: { self: 'arena_build' },
  SMELTERY: { self: 'production_build', create: 'production_create_btn', enter: 'production_enter_btn', freeSign: 'production_free_bubble' },
  PRISON: { self: 'jail_build', create: 'jail_create_btn', levelUp: 'jail_lvup_btn', freeSign: 'jail_free_bubble' },
  GEM: { self: 'gem_build', create: 'gem_create_btn', levelUp: 'gem_lvup_btn', freeSign: 'gem_free_bubble' },
  TOWEL: { self: 'towel_build', levelUp: 'towel_lvup_btn' },
  BOOK: { self: 'ordance_build' },
  ROCK: { levelUp: 'rock_lvup_btn' },
};

const all = Object.entries(fingers).flatMap(([building, spots]) =>
  Object.entries(spots).map(([spot, finger]) => ({
    building: building as Building,
    spot: spot as Spot,
    finger: GuideConst[finger],
  })),
);

export const fingerOfBuilding = (id: number, spot: Spot): number | undefined =>
  all.find((each) => BuildId[each.building] === id && each.spot === spot)?.finger;

const inRing: readonly Spot[] = ['create', 'levelUp', 'speedUp', 'enter', 'trap'];

/**
 * Where the city has to look for a finger, and whether the building's ring opens. The buttons that train lead nowhere: a
 * step before them has the building tapped.
 */
export function placeOfFinger(finger: number | undefined): { cell: number | 'quarry'; opensRing: boolean } | undefined {
  if (finger === GuideConst.toplv_rock_build) return { cell: 'quarry', opensRing: false };
  const found = all.find((each) => each.finger === finger && each.spot !== 'train');
  if (!found) return undefined;
  const cell = found.building === 'ROCK' ? 'quarry' : BuildCell[found.building as keyof typeof BuildCell];
  return { cell, opensRing: inRing.includes(found.spot) };
}
