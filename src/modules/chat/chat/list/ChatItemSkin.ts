import { avatarIcon } from '#common/heads/nodes.ts';
import { pictureLabel } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { CHAT_MAX_WIDTH } from '../ChatConst.ts';

/** A message. `ChatItem` puts its parts to the left or right side and sizes the bubble. */
export const ChatItemSkin = skin(
  {},
  avatarIcon('avatarIcon', { top: 4, width: 68, height: 68 }),
  group(
    'nameGp',
    { top: 0, height: 28, flow: 'row', gap: 4, cross: 'center' },
    image('huangzuan', { source: 'icon/gem', width: 22 }),
    image('vipImg', { width: 68 }),
    label('nameLb', { look: 's b muted', maxWidth: 380 }),
  ),
  group(
    'bubbleGp',
    { top: 28 },
    image('bgImg', { ...whole, anchorX: '50%' }),
    pictureLabel('chatLb', { left: 20, width: CHAT_MAX_WIDTH }),
  ),
  group(
    'redPacketGp',
    { top: 30, width: 100, height: 112 },
    image('redPacketImg', { centerX: 0, top: 0, height: 112 }),
    label('getLb', { at: [8, 56, 84, 26], look: 'c lit s' }),
  ),
);

export const RedPacketGetItemSkin = skin(
  { height: 30 },
  line(
    { left: 0, right: 0, top: 0, height: 28 },
    image({ source: 'icon/redEnvelope', width: 24 }),
    label('recordLb', { look: 'x muted', maxWidth: 420 }),
  ),
);
