import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { offerPicture } from './offerPicture.ts';

export const SupplyActSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 716 },
    offerPicture(300, 50),
    label('descLb', { at: [34, 374, 524, 30], look: 'c b' }),
    group(
      { at: [34, 414, 524, 140] },
      rowGroup('itemList', {
        centerX: 0,
        top: 0,
        flow: 'row',
        gap: 4,
        rowWidth: 127,
        rowHeight: 138,
        row: CommIconRender,
      }),
    ),
    timer('timeLb', { centerX: 0, top: 562 }),
    button('buyBtn', { colour: 'gold', centerX: 0, top: 600, width: 252, height: 60, label: tr(9100) }),
  ),
);
