import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowButton, rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const WarPlayItemSkin = skin(
  { width: 564, height: 132 },
  rowPanel('bgImg'),
  rowSlot('iconSlot', { at: [12, 18, 96] }),
  group(
    { left: 124, centerY: 0, width: 296, flow: 'column', gap: 2 },
    label('nameLb', { width: 296, height: 28, look: 'b' }),
    label('timeLb', { width: 296, height: 24, look: 's' }),
    label('descLb', { width: 296, look: 's muted lines', mostLines: 2 }),
  ),
  timer('cdLb', { at: [380, 8, 174, 28], align: 'end' }),
  rowButton('entryBtn', { at: [432, 41, 120, 50], label: tr(3902) }),
  label('unlockLb', { at: [424, 44, 132, 48], look: 's bad c lines', mostLines: 2 }),
  group('wxNoticeGp', { left: 424, bottom: 0, height: 44 }),
);
