/** Pages of the treasure screen. */
export const LeagueTreasureTab = {
  lists: 1,
  mines: 2,
  helps: 3,
} as const;

export type LeagueTreasureTab = (typeof LeagueTreasureTab)[keyof typeof LeagueTreasureTab];
