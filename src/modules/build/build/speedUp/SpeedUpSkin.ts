import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { progressBar, slot } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const SpeedUpSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { closes: false, dlgHeight: 620 },
    slot('iconSlot', { at: [34, 62, 96, 96] }),
    image('buildImg', { at: [22, 50, 120] }),
    line(
      { at: [146, 62, 400, 32], align: 'start', gap: 10 },
      label('nameLb', { look: 'h' }),
      image('becomesImg', { source: 'ui/becomes', width: 30 }),
      label('nextLb', { look: 'h good' }),
    ),
    progressBar('cdBar', { at: [146, 110, 400, 26], slideDuration: 0 }),
    commonList('itemList', {
      at: [28, 164, 536, 112],
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      horizontalGap: 10,
      padding: 12,
      row: ItemIconRenderer,
      itemWidth: 84,
      itemHeight: 84,
    }),
    countChooser('count', { at: [34, 286] }),
    label('saveLb', { at: [34, 418, 524, 28], look: 'c muted' }),
    line({ at: [34, 452, 252, 34] }, image('finishImg', { width: 30 }), label('finishLb', { look: 'b' })),
    group(
      'buyGrp',
      { at: [306, 452, 252, 34], flow: 'row', gap: 6, align: 'center', cross: 'center' },
      image('buyImg', { width: 30 }),
      label('buyLb', { look: 'b' }),
    ),
    windowButtons(
      button('finishBtn', { colour: 'jade', label: tr(1311) }),
      button('useBtn', { colour: 'gold', label: tr(1312) }),
    ),
    button('buyBtn', { colour: 'gold', label: tr(1313), left: 306, bottom: 52, width: 252, height: 60 }),
  ),
);
