import { Fill } from '#engine/display/Fill.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';

export type Ground = 'silk' | 'night';

const frames: Readonly<Record<string, Ground>> = {
  'ui/dialog': 'silk',
  'ui/panel-light': 'silk',
  'ui/panel-chosen': 'silk',
  'ui/field': 'silk',
  'ui/popup': 'night',
  'ui/panel-dark': 'night',
  'ui/field-dark': 'night',
  'ui/foot': 'night',
  'ui/plate': 'night',
  'ui/band': 'night',
};

/** The frame that lies behind a part, nearest to it. Nothing for parts over a picture. Their places must be known. */
export function groundOf(part: Part): Ground | undefined {
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  for (let at = part; at.parent; at = at.parent) {
    const { children } = at.parent;
    for (let below = children.indexOf(at) - 1; below >= 0; below--) {
      const other = children[below] as Part;
      // The dusk behind a picture: no frame further out matters.
      if (other instanceof Fill && covers(other, x, y)) return undefined;
      const ground = groundIn(other, x, y);
      if (ground) return ground;
    }
  }
  return undefined;
}

/** Frames of pages stand in a group of their own. */
function groundIn(part: Part, x: number, y: number): Ground | undefined {
  if (!part.visible) return undefined;
  const frame = part instanceof Image ? part : 'children' in part ? (part.children as readonly Part[])[0] : undefined;
  if (!(frame instanceof Image)) return undefined;
  const ground = frames[frame.source];
  return ground && covers(frame, x, y) ? ground : undefined;
}

function covers(part: Part, x: number, y: number): boolean {
  const point = toLocal(part, x, y);
  return part.visible && part.contains(point.x, point.y);
}
