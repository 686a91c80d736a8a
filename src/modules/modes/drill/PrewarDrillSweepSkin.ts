import { tallRowList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { sweepRowSkin } from '../widgets/SweepPostItemSkin.ts';
import { sweepRow } from '../widgets/SweepPostItemView.ts';
import { stageScene } from '../widgets/stageScene.ts';

class PrewarDrillSweepItem extends sweepRow(sweepRowSkin(52, 112, 136), true) {}

export const PrewarDrillSweepSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1518) },
    group(
      'emptyGp',
      { at: [34, 58, 524, 330] },
      stageScene({ left: 0, top: 0 }),
      label('tiliLb', { at: [0, 290, 524, 36], look: 'c' }),
    ),
    tallRowList('listGp', { left: 34, width: 524, top: 62, bottom: 158, row: PrewarDrillSweepItem, gap: 10 }),
    label('openLb', { left: 306, width: 252, bottom: 118, height: 28, look: 's bad c' }),
    windowButtons(
      button('sweepOneBtn', { colour: 'blue', label: tr(1519) }),
      button('sweepTenBtn', { colour: 'gold', label: tr(1520) }),
    ),
  ),
);
