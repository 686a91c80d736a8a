import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { hall } from '#engine/layout/furniture/halls.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill } from '#engine/layout/nodes.ts';
import { TnolysGroup } from './TnolysGroup.ts';

export const TnolyTreeSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '' },
    hall(
      'library',
      { ...between(112, 0), open: true },
      fill({ colour: '#0f1c24', alpha: 0.72, ...whole }),
      commonList('treeList', { ...whole, top: 12, bottom: 14, row: TnolysGroup }),
    ),
  ),
);
