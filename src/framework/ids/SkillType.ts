/**
 * Numbers the kinds of skills from 0, so `NORMAL` is falsy.
 */
export const SkillType = {
  NORMAL: 0,
  PHYSICAL: 1,
  TRICKS: 2,
  GAIN: 3,
} as const;

export type SkillType = (typeof SkillType)[keyof typeof SkillType];
