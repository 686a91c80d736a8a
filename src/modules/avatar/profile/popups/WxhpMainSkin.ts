import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const WxhpMainSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(21344), dlgHeight: 330 },
    image({ source: 'ui/stars-5', at: [160, 92, 200] }),
    label('messageLb', { at: [32, 146, 456, 78], look: 'night c lines' }),
    popupButtons(
      button('cancelBtn', { colour: 'blue', label: tr(21346) }),
      button('rateBtn', { colour: 'gold', label: tr(21347) }),
    ),
  ),
);
