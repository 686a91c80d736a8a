import { tallRowList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { sweepRowSkin } from '../widgets/SweepPostItemSkin.ts';
import { sweepRow } from '../widgets/SweepPostItemView.ts';

class PrewarDrillSweepItem extends sweepRow(sweepRowSkin(52, 112, 136), true) {}

export const PrewarDrillSweepSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1518), dlgHeight: 880 },
    group(
      'emptyGp',
      { at: [34, 62, 524, 660] },
      frame('ui/field'),
      image('stageImg', { centerX: 0, top: 150, width: 192, height: 240 }),
      label('stageLb', { at: [20, 402, 484, 36], look: 'h c' }),
      label('tiliLb', { at: [20, 444, 484, 36], look: 'c' }),
    ),
    tallRowList('listGp', { at: [34, 62, 524, 660], row: PrewarDrillSweepItem, gap: 10 }),
    label('openLb', { at: [306, 734, 252, 28], look: 's bad c' }),
    windowButtons(
      button('sweepOneBtn', { colour: 'blue', label: tr(1519) }),
      button('sweepTenBtn', { colour: 'gold', label: tr(1520) }),
    ),
  ),
);
