/** What the level of a lord on the map says of his power, and how many heroes he has. */

export const powerAt = (level: number): number => 60 * level ** 2;
export const heroesAt = (level: number): number => Math.min(6, 2 + Math.floor(level / 10));

/** The level at which lords on the map have about that power. */
export const levelWith = (power: number): number => Math.max(1, Math.round(Math.sqrt(power / powerAt(1))));
