/** Pages on which a lord spends his talent points in different ways. */
export const TalentPage = { FIRST: 0, SCE: 1, THIRD: 2 } as const;
export type TalentPage = (typeof TalentPage)[keyof typeof TalentPage];

/** What is done with a page for a price. */
export const TalentOp = { RESET: 1, ACTIVITE: 2 } as const;
export type TalentOp = (typeof TalentOp)[keyof typeof TalentOp];
