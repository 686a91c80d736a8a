/** Whether a place, a level or a time lies in a band that holds both of its ends. */
export const isWithin = (value: number, first: number, last: number): boolean => first <= value && value <= last;
