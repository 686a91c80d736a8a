/** Where the arrow points for each prize, in degrees clockwise from the top: between two of the eight directions. */
export const angleOf = (slot: number): number => (45 * slot + 337.5) % 360;
