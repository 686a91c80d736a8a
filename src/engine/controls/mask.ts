import type { Part } from '../display/Part.ts';

/**
 * Shows a part only where another one is: a shape cuts sharply, a picture as softly as it is itself. The mask stands in
 * the same group as the part, or within it. Without a mask the whole part shows again. Not for groups that `clip`.
 */
export function maskBy(part: Part, mask: Part | undefined): void {
  part.node.mask = mask?.node ?? null;
}
