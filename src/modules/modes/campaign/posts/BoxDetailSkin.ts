import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';

export const BoxDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1503), dlgHeight: 396 },
    label('tipLb', { at: [34, 66, 524, 36], look: 'c b' }),
    rowGroup('itemList', {
      row: ItemIconRenderer,
      flow: 'row',
      gap: 10,
      rowWidth: 120,
      rowHeight: 140,
      centerX: 0,
      top: 120,
    }),
    windowButtons(button('getBtn', { colour: 'gold' })),
  ),
);
