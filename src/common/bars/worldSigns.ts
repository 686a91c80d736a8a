import type { SignInfo } from './RoundSign.ts';

type Source = () => readonly SignInfo[];

const sources: Source[] = [];

/** Brings signs of what happens on the world map: they stand at its upper right, over “All”. */
export const addWorldSigns = (source: Source): void => void sources.push(source);

export const worldSigns = (): SignInfo[] => sources.flatMap((source) => source());
