/** Works that the speed-up dialog shortens. */
export const SpeedType = {
  BUILD_LEVELUP: 1,
  RECRUIT_SOLDIER: 2,
  SCIENCE_SPEED: 3,
  PRODUCT_SPEED: 4,
  TRAP_SPEED: 5,
  HOSPITAL_SPEED: 6,
} as const;

export type SpeedType = (typeof SpeedType)[keyof typeof SpeedType];
