import { itemIcon } from '#common/items/nodes.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const ResetTalentPagSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(10137), dlgHeight: 336 },
    label('tipLb', { at: [32, 86, 456, 52], look: 'c night lines' }),
    group(
      { at: [32, 146, 456, 84] },
      frame('ui/field-dark'),
      itemIcon('costIcon', { at: [12, 8, 66, 66] }),
      label('costNameLb', { at: [92, 0, 240, 80], look: 'night b' }),
      label('costLb', { at: [332, 0, 106, 80], look: 'night h r gilt' }),
    ),
    popupButtons(button('cancelBtn', { colour: 'blue', label: tr(10205) }), button('okBtn', { colour: 'gold' })),
  ),
);
