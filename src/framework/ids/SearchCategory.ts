/** What the search for the nearest object looks for. Resource sites have the id of their resource. */
export const SearchCategory = {
  rebel: 1,
  yinbi: 3,
  mu: 4,
  shitou: 5,
  tie: 6,
  lc: 7,
  dz_rebel: 11,
  zj_rebel: 12,
  nm_rebel: 13,
  threeCamp: 14,
} as const;

export type SearchCategory = (typeof SearchCategory)[keyof typeof SearchCategory];
