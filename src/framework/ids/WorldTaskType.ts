/** What an army is sent out for. */
export const WorldTaskType = {
  city: 1,
  mine: 2,
  rebel: 3,
  rebelboss: 4,
  garrison: 5,
  camp: 6,
  dongzhuo: 7,
  dz_rebel: 8,
  zhangjiao: 9,
  zj_rebel: 10,
  nanman: 11,
  nm_rebel: 12,
  threeCamp: 13,
  threeBoss: 14,
  imperialCourt: 15,
  leagueBuildCreate: 16,
  leagueBuildAttack: 17,
  leagueBuildTeamAttack: 18,
  leagueBuildGrassion: 19,
  leagueMineCollect: 20,
  leagueDepotSave: 21,
  leagueDepotGet: 22,
  theworld: 23,
  Snowman: 24,
} as const;

/**
 * Each `ViewDotType` also fits this type, 1 to 20 within 1 to 24, so the compiler misses a mix-up:
 * 4 is `rebel` there but `rebelboss` here.
 */
export type WorldTaskType = (typeof WorldTaskType)[keyof typeof WorldTaskType];
