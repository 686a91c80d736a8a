/** The study that lets a lord lead one more army, by which one that is. The first two need none. */
const studies: Readonly<Record<number, number | undefined>> = { 3: 3106, 4: 3121, 5: 3136 };

export const studyOfSlot = (slot: number): number | undefined => studies[slot];
