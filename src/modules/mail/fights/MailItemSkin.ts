import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** The row of a mail, and that of a report. */
export const MailItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel('bgImg', {}),
  image('iconImg', { at: [16, 16, 64] }),
  label('titleLb', { at: [96, 16, 284, 30], look: 'b' }),
  label('lineLb', { at: [96, 48, 404, 28], look: 's muted' }),
  label('timeLb', { at: [384, 18, 164, 28], look: 'r x muted' }),
  image('giftImg', { source: 'icon/gift', at: [510, 48, 38], visible: false }),
  image('readImg', { source: 'ui/met', at: [516, 50, 30], visible: false }),
  image('newImg', { source: 'ui/dot', at: [2, 2, 26] }),
);

export const rowGround = (isRead: boolean): string => (isRead ? 'yj_bg_kejidik_png' : 'v1_bg_kejidik_png');
