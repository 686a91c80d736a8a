import { button } from '#common/nodes.ts';
import { highTitle, rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const MazeAvatarItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  rowSlot('iconImg', { rank: 3 }),
  highTitle('nameLabel', { at: [96, 10, 320, 28] }),
  label('desLabel', { at: [96, 38, 320, 48], look: 's muted lines' }),
  button('useBtn', { colour: 'blue', label: tr(6029), at: [432, 10, 120, 50] }),
  label('cdLabel', { at: [424, 64, 136, 24], look: 's c' }),
  label('limitLabel', { at: [424, 30, 136, 36], look: 's bad c' }),
);
