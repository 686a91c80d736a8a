/**
 * Gender as a number, 1 or 2, with a matching type.
 */
export const Gender = {
  MALE: 1,
  FEMALE: 2,
} as const;

export type Gender = (typeof Gender)[keyof typeof Gender];
