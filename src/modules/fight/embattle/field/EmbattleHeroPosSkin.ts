import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const sign = { centerX: 0, centerY: -1, width: 56, height: 56, touchEnabled: false } as const;
/** Above its place: in front of it stands the head of whoever is behind. */
const word = { centerX: 0, top: -22, width: 156, height: 28, look: 'c lit s', touchEnabled: false } as const;

/** A hero's place in the formation. The screen gives it the size of its figures. */
export const EmbattleHeroPosSkin = skin(
  { width: 156, height: 70 },
  image('bgImg', { touchEnabled: true, ...whole }),
  image('addImg', { source: 'ui/sign-plus', ...sign }),
  label('freeLb', { text: tr(3246), ...word }),
  image('lockImg', { source: 'icon/lock', ...sign }),
  label('unlockLb', word),
  image('bwLock', { source: 'ui/unmet', ...sign }),
  label('barredLb', { text: tr('本场不开放'), ...word }),
  label('unknownLb', { ...sign, width: 80, look: 'c lit muted', size: 44, text: '?', visible: false }),
);
