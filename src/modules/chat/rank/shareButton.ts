import { button } from '#common/nodes.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { tr } from '#engine/layout/texts.ts';

/** In the foot of a ranking: tells others of the own place, with `sharePlace`. */
export const shareButton = preset(button, { colour: 'blue', label: tr(7112), at: [440, 12, 112, 60] });
