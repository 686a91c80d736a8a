/** Skills of talents that need something of the player before they can be used. */
export const TalentSkillType = {
  RESEXCHANGE: 1,
  MINECHECK: 2,
  CITYCHECK: 3,
  ORDER: 4,
} as const;
