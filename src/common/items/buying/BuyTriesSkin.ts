import { line, timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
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
      group(
        { width: 524, height: 96 },
        image({ source: 'ui/slot-2', at: [0, 0, 96] }),
        image({ source: 'icon/swords', at: [12, 12, 72] }),
        label('gainLb', { at: [112, 2, 412, 36], look: 'h' }),
        label('buyNumLb', { at: [112, 38, 412, 28] }),
        label('tipLb', { at: [112, 66, 412, 26], look: 's muted' }),
      ),
      countChooser('count', {}),
      line(
        { width: 524, height: 40, gap: 8 },
        label({ look: 'muted', text: tr(10204) }),
        costLine('cost', { height: 40 }),
      ),
      label('lastLb', { width: 524, height: 26, align: 'center', look: 's muted' }),
      timer('timeLb', { width: 524, align: 'center' }),
    ),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(10205) }),
      button('buyBtn', { colour: 'gold', label: tr(1550) }),
    ),
  ),
);
