/** How a value stands in the description of a skill. */
export const SkillForm = { integer: 1, percent: 2 } as const;

/** Effects of relics' skills that the client treats apart. */
export const SubSkillArtifactType = { FAINT: 17 } as const;
