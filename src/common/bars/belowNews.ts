/** Where the signs at both sides of the map begin: the news run between them and the head. */
export const belowNews = 183;
