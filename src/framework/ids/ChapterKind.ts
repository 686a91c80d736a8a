/** Kinds of campaign chapters and of their posts. */
export const ChapterKind = {
  NORMAL: 1,
  ELITE: 2,
  TRIAL: 3,
} as const;

export type ChapterKind = (typeof ChapterKind)[keyof typeof ChapterKind];
