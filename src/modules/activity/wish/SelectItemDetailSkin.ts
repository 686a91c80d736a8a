import { itemHead } from '#common/items/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const SelectItemDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21010) },
    windowMiddle('midGrp', {}, label('stateLb', { look: 'c b muted', width: 524 }), itemHead('head')),
    windowButtons(button('selectBtn', { colour: 'gold' })),
  ),
);
