/** Looks whether there is something to show. */
type Look = () => void;

export const arrivals: Look[] = [];

/** Called whenever the city or the world opens. */
export const addArrival = (look: Look): void => void arrivals.push(look);
