import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { button, commonDlg } from '../../nodes.ts';
import { itemHead } from '../nodes.ts';

export const ItemDetailViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10618) },
    windowMiddle('midGrp', {}, itemHead('head')),
    windowButtons(button('useBtn', { colour: 'gold' })),
  ),
);
