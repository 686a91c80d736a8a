import { frame } from '#engine/layout/furniture/place.ts';
import { group, label } from '#engine/layout/nodes.ts';

/**
 * The red plate with the title of a window. It grows with its title as far as the signs beside it let it; what is longer
 * still becomes smaller, so that it stays between the ornaments.
 */
export const titlePlate = (y: number) =>
  group(
    { centerX: 0, top: y, height: 72, minWidth: 340, maxWidth: 440 },
    frame('ui/title'),
    label('titleLb', { left: 66, right: 66, top: 8, height: 56, look: 'title', leastScale: 0.6 }),
  );
