import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';

const name = 'zelt_tbtx_yq_xz';
/** The light's middle, from where it is placed, and how large it is drawn. */
const [x, y, size] = [55, 58, 96];

/** A light behind a round entry of that size: what waits there is worth a look. The group stands in the entry's middle. */
export function showLight(middle: Group, width: number): void {
  const scale = width / size;
  App.MCUtils?.addUIEffect(middle, name, -x * scale, -y * scale, -1, {
    scaleX: scale,
    scaleY: scale,
    // It shines for as long as the map is open.
    interval: 100,
  });
}

export const removeLight = (middle: Group): void => App.MCUtils?.removeEffect(middle, name);
