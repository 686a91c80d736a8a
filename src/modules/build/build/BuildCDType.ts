/** Works whose countdowns hang over a building. */
export const BuildCDType = { LVUP: 1, TRAIN: 2, TNOLY: 3, HOSPITAL: 4, PRODUCT: 5, TRAP: 6 } as const;

export type BuildCDType = (typeof BuildCDType)[keyof typeof BuildCDType];
