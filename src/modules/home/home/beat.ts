/**
 * Milliseconds between two changes of what moves in the city all the time. All of it changes in the same frames, so that the city is
 * drawn twenty times a second instead of sixty while nobody touches it.
 */
export const beat = 50;
