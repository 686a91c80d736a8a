/** How a hero who is shown was won. */
export const GetHeroType = {
  Recruit: 1,
  Compound: 2,
  ItemUse: 3,
} as const;

export type GetHeroType = (typeof GetHeroType)[keyof typeof GetHeroType];
