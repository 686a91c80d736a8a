import { progressBar } from '#engine/controls/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** The labels of objects on the map. They are shown at three quarters of this size. */

const levelLook = { ...whole, bottom: 2, look: 'c lit' } as const;

export const DotNameSkin = skin(
  { height: 30 },
  image({ source: 'ui/plate', left: 14, right: 14, top: -3, bottom: -3 }),
  label('nameLb', { centerX: 0, centerY: -1, look: 'night b' }),
  group('lvGroup', { left: 6, centerY: 0, width: 46, height: 46 }, frame('ui/medal-night'), label('lvLb', levelLook)),
);

export const DotLvSkin = skin({ width: 46, height: 46 }, frame('ui/medal-red'), label('lvLb', levelLook));

export const DotTaiShouNameSkin = skin(
  { height: 30 },
  image({ source: 'ui/plate', ...whole, left: 20, right: 20 }),
  label('nameLb', { centerX: 0, centerY: -1, look: 'night' }),
);

export const DongZhuoHpSkin = skin(
  { width: 120, height: 20 },
  progressBar('hpBar', { ...whole, colour: 'red', label: '', slideDuration: 0 }),
);
