import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { ShopQuickBuyItem } from './ShopQuickBuyItem.ts';

export const ShopQuickBuySkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    label('topLb', { at: [34, 62, 524, 32], look: 'c b' }),
    commonList('list', { at: [34, 104, 524], bottom: 46, row: ShopQuickBuyItem, gap: 8 }),
  ),
);
