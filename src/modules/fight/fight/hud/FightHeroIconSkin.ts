import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { thinBar } from './bars.ts';

export const FightHeroIconSkin = skin(
  { width: 84, height: 14 },
  image('bgImg', { at: [18, -48, 48, 48] }),
  image('headImg', { at: [26, -40, 32, 32] }),
  thinBar('hpBar', { at: [18, 0, 62] }),
  image('kindImg', { at: [0, -6, 24, 24] }),
  image('kezhiImg', { source: 'ui/plate', visible: false, centerX: 0, top: -74, height: 26 }),
  label('kezhiLb', { look: 'c x b night', visible: false, centerX: 0, top: -74, height: 26 }),
);
