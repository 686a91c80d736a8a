import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { button, popupDlg } from '../nodes.ts';

export const SubmitAlertViewSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'commonDlg',
    {},
    label('descLb', { look: 'c night lines', at: [32, 86, 456] }),
    popupButtons(button('infoBtn', { colour: 'gold' })),
  ),
);
