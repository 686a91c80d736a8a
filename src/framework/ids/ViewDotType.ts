/** Kinds of objects on the world map. */
export const ViewDotType = {
  playerCity: 1,
  systemCity: 2,
  mine: 3,
  rebel: 4,
  rebelBoss: 5,
  fort: 6,
  bartizan: 7,
  leagueMine: 8,
  depot: 9,
  nanman: 10,
  nm_rebel: 11,
  dongzhou: 12,
  dz_rebel: 13,
  zhangjiao: 14,
  zj_rebel: 15,
  camp: 16,
  threeCamp: 17,
  threeBoss: 18,
  imperialCourt: 19,
  snowman: 20,
} as const;

/**
 * The numbers are not those of `WorldTaskType`: `mine` is 3 here and 2 there, so one never stands
 * for the other.
 */
export type ViewDotType = (typeof ViewDotType)[keyof typeof ViewDotType];
