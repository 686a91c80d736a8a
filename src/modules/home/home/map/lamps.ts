import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

/** The light of a lamp. Its layer shows by night. */
export function addLamp(layer: Group, x: number, y: number, scale: number): Image {
  const lamp = assign(new Image('city/lamplight'), { inLayout: false, x, y, scale, alpha: 0.7, glowing: true });
  return layer.add(assign(lamp, { anchorX: '50%', anchorY: '50%' } as const));
}

/** Those of streets, gate and quay. They stand close together: larger ones would make one white spot. */
export function addStreetLamps(layer: Group): void {
  for (const [x = 0, y = 0] of cityPlan.lamps) addLamp(layer, x, y, 1.2);
}
