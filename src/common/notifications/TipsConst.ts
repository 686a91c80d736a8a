/** Notifications that the device shows while the player is away: rows of `tips_push`. */
export const TipsConst = {
  buildOver: 1,
  backTeam: 3,
  cityWar: 4,
  bossBattle: 9,
  imperialCourt: 12,
  recruiting: 14,
  cureing: 15,
  trap: 16,
  tech: 17,
} as const;

export type TipsConst = (typeof TipsConst)[keyof typeof TipsConst];
