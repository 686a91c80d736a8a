import { itemHead } from '#common/items/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** How many of an item does the player want to use? */
export const ItemUseSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10631) },
    windowMiddle(
      'midGrp',
      {},
      itemHead('head'),
      countChooser('count', {}),
      label('tipLb', { look: 'c b good', width: 524, height: 32 }),
    ),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(10205) }),
      button('okBtn', { colour: 'gold', label: tr(10236) }),
    ),
  ),
);
