/** Parts of a hero's gear; `ALL` is the filter that takes every part. */
export const PackEquipKind = {
  ALL: 0,
  WEAPON: 1,
  HELMET: 2,
  PLATE: 3,
  SHOES: 4,
  GLOVE: 5,
  SEAL: 6,
} as const;

export type PackEquipKind = (typeof PackEquipKind)[keyof typeof PackEquipKind];
