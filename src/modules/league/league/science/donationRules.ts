/** Contribution that a donation earns; `more` is the share that an active alliance adds. */
export const contributionFor = (usual: number, more = 0): number => Math.round(usual * (1 + more));
