/** The four trees of the Academy. */
export const TnolyKind = { CITY: 1, RES: 2, ARMY: 3, ASSIST: 4 } as const;

export type TnolyKind = (typeof TnolyKind)[keyof typeof TnolyKind];
