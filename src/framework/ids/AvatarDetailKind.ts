/** Sections of the lord's details. */
export const AvatarDetailKind = {
  STRENGTH: 1,
  SOLDIER: 2,
  RES: 3,
  CITYDEF: 4,
  OTHERSUP: 5,
} as const;

export type AvatarDetailKind = (typeof AvatarDetailKind)[keyof typeof AvatarDetailKind];
