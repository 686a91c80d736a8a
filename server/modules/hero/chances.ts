/** Points of an attribute that bring a chance of one half. */
const half = 500;

/** The chance that points of an attribute bring: each counts for less the more there are of them. */
export const chanceOf = (points: number): number => points / (Math.abs(points) + half);

/** The points that bring a chance. */
export const pointsFor = (chance: number): number => (half * chance) / (1 - Math.abs(chance));
