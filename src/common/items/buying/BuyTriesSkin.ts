import { timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { button, commonDlg, costLine, countChooser } from '../../nodes.ts';

export const BuyTriesSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1549) },
    windowMiddle(
      'midGrp',
      {},
      label('buyNumLb', { width: 524, height: 30, look: 'c b' }),
      label('tipLb', { width: 524, height: 26, look: 's c muted' }),
      countChooser('count', {}),
      costLine('cost', { width: 524, height: 40 }),
      timer('timeLb', { width: 524, align: 'center' }),
    ),
    windowButtons(button('buyBtn', { colour: 'gold', label: tr(1550) })),
  ),
);
