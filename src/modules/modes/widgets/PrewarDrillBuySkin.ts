import { button, commonDlg, costLine, countChooser } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** Sells more tries of a mode. */
export const PrewarDrillBuySkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      label('buyNumLb', { width: 524, height: 30, look: 'c b' }),
      label('tipLb', { width: 524, height: 26, look: 's c muted' }),
      countChooser('count', {}),
      costLine('cost', { width: 524, height: 40 }),
      timer('timeLb', { width: 524, align: 'center' }),
    ),
    windowButtons(button('buyBtn', { colour: 'gold' })),
  ),
);
