/** When a skill is used. */
export const SkillKind = {
  normal: 0,
  anger: 1,
  radom: 2,
  round: 3,
  default: 4,
} as const;

export type SkillKind = (typeof SkillKind)[keyof typeof SkillKind];
