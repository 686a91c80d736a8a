import { fullDlg } from '#common/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { list } from '#engine/scroll/nodes.ts';
import { TnolysGroup } from './TnolysGroup.ts';

export const TnolyTreeSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    {},
    list('treeList', { ...between(96, 0), flow: 'column', padding: [12, 0, 12, 0], row: TnolysGroup }),
  ),
);
