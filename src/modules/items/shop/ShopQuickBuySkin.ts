import { itemIcon } from '../../../common/items/nodes.ts';
import { commonList } from '../../../common/lists/nodes.ts';
import { button, commonDlg } from '../../../common/nodes.ts';
import { highLine, highTitle, rowPanel } from '../../../engine/layout/furniture/lists.ts';
import { skin } from '../../../engine/layout/node.ts';
import { label } from '../../../engine/layout/nodes.ts';

export const ShopQuickBuySkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    label('topLb', { at: [34, 62, 524, 32], look: 'c b' }),
    commonList('list', { at: [34, 104, 524], bottom: 46, options: { render: 'ShopQuickBuyItem', gap: 8 } }),
  ),
);

export const ShopQuickBuyItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  itemIcon('iconView', { at: [12, 12, 72] }),
  highTitle('itemNameLb', { width: 256 }),
  highLine('itemDescLb', { width: 256 }),
  button('buyBtn', { colour: 'blue', at: [360, 23, 152, 50] }),
);
