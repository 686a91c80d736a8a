/** Effects of skills that the client treats apart. */
export const SubSkillType = {
  HURT_RECURT: 1,
  FAINT: 4,
  SILENT: 5,
  PURIFY_DISPEL: 11,
  ABSOLUTE_HURT: 19,
  SUB_ADD_ANGER: 21,
  RATE_HURT_RECURT: 22,
} as const;
