import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { TnolysGroup } from './TnolysGroup.ts';

export const TnolyTreeSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg('dlg', { silk: 'court' }, commonList('treeList', { ...between(108, 0), row: TnolysGroup })),
);
