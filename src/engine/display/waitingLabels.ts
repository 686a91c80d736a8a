import type { Label } from './Label.ts';

/** Labels on the stage whose text changed since it was painted. */
export const waitingLabels = new Set<Label>();
