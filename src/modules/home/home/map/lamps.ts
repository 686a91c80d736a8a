import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';

/** The light of a lamp. Its layer shows by night. */
export function addLamp(layer: Group, x: number, y: number, scale: number): Image {
  const lamp = assign(new Image('city/lamplight'), { inLayout: false, x, y, scale, alpha: 0.7, glowing: true });
  return layer.add(assign(lamp, { anchorX: '50%', anchorY: '50%' } as const));
}

/** Those of streets and squares stand close together: larger ones would make one white spot. */
export const addStreetLamp = (layer: Group, x: number, y: number): Image => addLamp(layer, x, y, 1.2);
