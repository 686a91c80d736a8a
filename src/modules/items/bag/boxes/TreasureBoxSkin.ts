import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commIcon, itemHead } from '#common/items/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** What is in a box. */
export const TreasureBoxDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10618) },
    windowMiddle(
      'midGrp',
      {},
      itemHead('head'),
      group(
        'tipGrp',
        { width: 524, height: 36 },
        frame('ui/heading'),
        label('tipLb', { at: [40, 0, 484, 36], look: 'b' }),
      ),
      group(
        'contGrp',
        { width: 524 },
        commonList('contList', {
          row: CommIconRender,
          tileLayout: true,
          itemWidth: 131,
          itemHeight: 144,
          centerX: 0,
          top: 0,
          bottom: 0,
        }),
      ),
      timer('cdLb', { width: 524, align: 'center' }),
    ),
    windowButtons(button('useBtn', { colour: 'gold' })),
  ),
);

/** One of several things comes out, as the player likes. */
export const UseTreasureBoxViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10626) },
    windowMiddle('midGrp', {}, group('listGrp', { width: 524 }), countChooser('count', { least: 0 })),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(10627) }),
      button('okBtn', { colour: 'gold', label: tr(1800) }),
    ),
  ),
);

export const TreasureBoxItemViewSkin = skin(
  { width: 524, height: 96 },
  frame('ui/panel-light'),
  image('selectImg', { source: 'ui/panel-chosen', ...whole }),
  commIcon('icon', { at: [12, 12, 72, 72] }),
  label('nameLb', { at: [96, 10, 416, 28], look: 'b' }),
  label('descLb', { at: [96, 39, 416, 46], look: 's muted lines', mostLines: 2 }),
);
