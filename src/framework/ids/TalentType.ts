/** Trees of talents. */
export const TalentType = {
  WAR: 1,
  DEVELOP: 2,
  SUPPORT: 3,
} as const;

/**
 * The union of the numbers above, 1 to 3.
 */
export type TalentType = (typeof TalentType)[keyof typeof TalentType];
