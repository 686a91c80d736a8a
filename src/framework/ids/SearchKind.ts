/** Tabs of the world search. */
export const SearchKind = {
  rebel: 1,
  mind: 2,
  activityRebel: 3,
} as const;

export type SearchKind = (typeof SearchKind)[keyof typeof SearchKind];
