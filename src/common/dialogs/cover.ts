/** Lies between a screen and what is below it. */
export const night = '#0f1c24';
