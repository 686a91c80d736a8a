/** The troops whose heroes a relic fits. `ALLCAN`: those of any; `ALL` is the filter that takes every relic. */
export const PackArtifactKind = {
  ALLCAN: 0,
  INFANTRY: 1,
  SOWAR: 2,
  ARCHER: 3,
  SCHEMER: 4,
  ALL: 5,
} as const;

export type PackArtifactKind = (typeof PackArtifactKind)[keyof typeof PackArtifactKind];
