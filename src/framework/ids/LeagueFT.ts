/** The two parts of an alliance's emblem. */
export const LeagueFT = { Flag: 1, Totem: 2 } as const;

export type LeagueFT = (typeof LeagueFT)[keyof typeof LeagueFT];
