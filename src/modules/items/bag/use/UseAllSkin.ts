import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ResItemView } from './ResItemView.ts';

const resItem = leaf(ResItemView);

/** What comes out of all resource items together. */
export const UseAllResourceItemSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(10622) },
    group(
      'midGrp',
      { at: [32, 86, 456], flow: 'column', gap: 14 },
      label({ look: 'c night lines', width: 456, text: tr(10603) }),
      group(
        'gainGrp',
        { width: 456 },
        frame('ui/field-dark'),
        group(
          { centerX: 0, top: 14, flow: 'tile', columns: 3, gap: 22, gapY: 6, padding: [0, 0, 16, 0] },
          resItem('resItem0', {}),
          resItem('resItem1', {}),
          resItem('resItem2', {}),
          resItem('resItem3', {}),
          resItem('resItem4', {}),
          resItem('resItem5', {}),
        ),
      ),
    ),
    popupButtons(
      button('cancelBtn', { colour: 'blue', label: tr(10205) }),
      button('okBtn', { colour: 'gold', label: tr(10236) }),
    ),
  ),
);
