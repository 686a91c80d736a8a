import { progressBar } from '#engine/controls/nodes.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { FightInfluence } from '../FightConst.ts';

export const sideFill = (side: FightInfluence): string =>
  side === FightInfluence.LD ? 'zd_img_xietiao_blue_png' : 'zd_img_xietiao_red_png';

/** The thin bar of a unit's troops or anger. It jumps to its value: blows come faster than it could slide. */
export const thinLook = {
  track: 'ui/health-track',
  fill: 'v1_img_xietiao_png',
  leastFill: 12,
  slideDuration: 0,
  height: 12,
};
export const thinBar = preset(progressBar, thinLook);
