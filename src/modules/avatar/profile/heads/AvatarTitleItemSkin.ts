import { rowButton } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Names of titles have colours for dark ground. */
export const AvatarTitleItemSkin = skin(
  { width: 564, height: 108 },
  frame('ui/panel-dark'),
  image('iconImg', { left: 18, top: 8, height: 90 }),
  label('nameLb', { at: [96, 18, 326, 30], look: 'night b' }),
  label('descLb', { at: [96, 48, 326, 46], look: 'night s muted lines', mostLines: 2 }),
  label('tipLb', { at: [424, 28, 128, 50], look: 'night c s b' }),
  rowButton('useBtn', { top: 28, label: tr(10236) }),
);
