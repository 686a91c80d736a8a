/** Orders of relics. `_UP` is the other way round. */
export const PackArtifactSort = {
  GET_DOWN: 1,
  GET_UP: 2,
  QUALITY_DOWN: 3,
  QUALITY_UP: 4,
  STRENGTH_DOWN: 5,
  STRENGTH_UP: 6,
  BREACH_DOWN: 7,
  BREACH_UP: 8,
} as const;

export type PackArtifactSort = (typeof PackArtifactSort)[keyof typeof PackArtifactSort];
