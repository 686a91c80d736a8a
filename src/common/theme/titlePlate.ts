import { frame } from '#engine/layout/furniture/place.ts';
import { group, label } from '#engine/layout/nodes.ts';

/** The red plate with the title of a window. A long title becomes smaller, so that it stays between the ornaments. */
export const titlePlate = (x: number, y: number) =>
  group(
    { at: [x, y, 340, 72] },
    frame('ui/title'),
    label('titleLb', { at: [66, 8, 208, 56], look: 'title', leastScale: 0.6 }),
  );
