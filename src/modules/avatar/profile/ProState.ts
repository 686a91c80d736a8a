/** What a city suffers when its prosperity falls, from nothing to the worst. */
export const ProState = { health: 0, stopProduction: 1, firePercent: 2, smokePercent: 3 } as const;
export type ProState = (typeof ProState)[keyof typeof ProState];
