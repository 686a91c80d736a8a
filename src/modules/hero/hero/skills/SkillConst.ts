/** How a value stands in the description of a skill. */
export const SkillForm = { integer: 1, percent: 2 } as const;
