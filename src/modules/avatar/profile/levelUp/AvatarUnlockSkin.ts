import { popupDlg } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const AvatarUnlockSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { dlgHeight: 226 },
    slot('iconSlot', { at: [34, 90, 96], rank: 4 }),
    label('nameLb', { at: [150, 100, 336, 34], look: 'night h' }),
    label('openLb', { at: [150, 138, 336, 44], look: 'night muted lines', mostLines: 2 }),
  ),
);

/** A system, and whether it is open. */
export const ItemSysOpenSkin = skin(
  { width: 564, height: 76 },
  rowPanel({}),
  image('iconImg', { at: [14, 12, 50, 50] }),
  label('openLb', { at: [84, 0, 460, 72], look: 'b' }),
);
