/** What a draw may bring. */
export const RecruitPoolItemType = {
  hero: 1,
  item: 2,
  artifact: 3,
  piece: 4,
  devices: 5,
} as const;

export type RecruitPoolItemType = (typeof RecruitPoolItemType)[keyof typeof RecruitPoolItemType];
