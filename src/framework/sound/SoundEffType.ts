/** Effects of one of these types cut each other off. */
export const SoundEffType = { heroOpen: 1, heroGet: 2, growth: 3 } as const;
