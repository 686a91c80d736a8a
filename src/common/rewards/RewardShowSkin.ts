import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { button, popupDlg } from '../nodes.ts';

/** Rewards in a grid, with words above and below them. */
export const RewardShowSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    {},
    group(
      'midGrp',
      { at: [32, 86, 456], flow: 'column', gap: 12, cross: 'center' },
      label('topLb', { look: 'c night lines', width: 456 }),
      group('listGrp', {}),
      label('botLb', { look: 'c night s muted lines', width: 456 }),
    ),
    popupButtons(button('sureBtn', { colour: 'gold' })),
  ),
);
