import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { commonList } from '../../lists/nodes.ts';
import { commonDlg } from '../../nodes.ts';
import { ItemListUseRender } from './ItemListUseRender.ts';

export const ItemListUseViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3300) },
    label('tipLb', { at: [34, 58, 524, 30], look: 'c bad' }),
    group('itemGrp', { left: 34, width: 524, bottom: 46 }, commonList('list', { row: ItemListUseRender, gap: 8 })),
  ),
);
