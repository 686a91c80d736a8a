import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const EmbattleHeroPosSkin = skin(
  { width: 104, height: 77 },
  image('bgImg', { touchEnabled: true, ...whole }),
  image('addImg', { source: 'ui/sign-plus', at: [35, 20, 34], touchEnabled: false }),
  image('lockImg', { source: 'icon/lock', at: [36, 8, 32], touchEnabled: false }),
  label('unlockLb', { at: [0, 38, 104, 24], look: 'lit c s', touchEnabled: false }),
  image('bwLock', { source: 'ui/unmet', at: [34, 20, 36], touchEnabled: false }),
);
