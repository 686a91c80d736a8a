/** Colours of markup on dark ground: for what is enough or reached, and for what is not. */
const [green, red] = ['0x96e3ae', '0xff777f'] as const;

export const reached = (isReached: boolean): string => (isReached ? green : red);
