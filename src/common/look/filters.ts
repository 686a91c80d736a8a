import type { Part } from '#engine/display/Part.ts';

/** Parts that were coloured, with the tint that they had before. */
const tinted = new WeakMap<Part, number>();

/** Colours the part as a whole; white gives it its own colours. */
export function setImageColor(part: Part, colour: number): void {
  part.grey = false;
  if (!tinted.has(part)) tinted.set(part, part.tint);
  part.tint = colour;
}

/**
 * Greys out what can't be used, or colours it. It still takes touches. What is grey or coloured already stays as it is;
 * switching off takes away either.
 */
export function setGrayFilter(part: Part, on: boolean, colour?: number): void {
  if (on) {
    if (part.grey || tinted.has(part)) return;
    if (colour) setImageColor(part, colour);
    else part.grey = true;
    return;
  }
  part.grey = false;
  const own = tinted.get(part);
  if (own === undefined) return;
  part.tint = own;
  tinted.delete(part);
}
