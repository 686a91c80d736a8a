/** Buildings that can stand on a resource plot, in the numbers of `BuildId`. */
export const BuildType = {
  WOOD: 10,
  ROCK: 11,
  IRON: 12,
  FARM: 13,
  GEM: 14,
} as const;

export type BuildType = (typeof BuildType)[keyof typeof BuildType];
