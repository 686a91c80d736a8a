/** Orders of gear. `_UP` is the other way round; sets stand together in both. */
export const PackEquipSort = {
  GET_DOWN: 1,
  GET_UP: 2,
  QUALITY_DOWN: 3,
  QUALITY_UP: 4,
  STRENGTH_DOWN: 5,
  STRENGTH_UP: 6,
  SUIT_DOWN: 7,
  SUIT_UP: 8,
} as const;

export type PackEquipSort = (typeof PackEquipSort)[keyof typeof PackEquipSort];
