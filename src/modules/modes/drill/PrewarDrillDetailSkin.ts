import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const PrewarDrillDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20979), dlgHeight: 546 },
    group(
      { at: [34, 62, 524, 132] },
      frame('ui/panel-light'),
      slot('headIcon', { at: [16, 18, 96], rank: 4 }),
      label('nameLb', { at: [128, 14, 380, 32], look: 'h' }),
      label('descLb', { at: [128, 50, 380, 70], look: 's lines', mostLines: 3 }),
    ),
    heading({ left: 34, top: 206, width: 524 }, tr(3575)),
    commonList('itemGroup', {
      at: [40, 250, 512, 130],
      row: CommIconRender,
      direction: ListDirection.horizontal,
      tileLayout: true,
      itemWidth: 92,
      itemHeight: 126,
      horizontalGap: 12,
    }),
    label('tipLb', { at: [40, 390, 250, 30], look: 'b' }),
    label('tipLb0', { at: [300, 390, 252, 30], look: 'r good b' }),
    windowButtons(button('goBtn', { colour: 'gold' })),
  ),
);
