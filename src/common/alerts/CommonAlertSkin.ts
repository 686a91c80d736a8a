import { checkBox } from '#engine/controls/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { button, popupDlg } from '../nodes.ts';

export const CommonAlertSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    {},
    group(
      'midGrp',
      { at: [32, 86, 456], flow: 'column', gap: 12 },
      label('contentLb', { look: 'c night lines', width: 456 }),
      checkBox('checkBox', { label: tr(3302), width: 456 }),
    ),
    popupButtons(button('cancelBtn', { colour: 'blue' }), button('okBtn', { colour: 'gold' })),
  ),
);
