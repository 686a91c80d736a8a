/** Kinds of troops, by the barracks that train them. */
export const CampBingType = { INFANTRY: 1, SOWAR: 2, ARCHER: 3, SCHEMER: 4 } as const;

export type CampBingType = (typeof CampBingType)[keyof typeof CampBingType];
