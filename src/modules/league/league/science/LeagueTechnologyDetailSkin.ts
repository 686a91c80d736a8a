import { button, commonDlg, costLine } from '#common/nodes.ts';
import { price } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { studyHead } from './StudyHead.ts';

export const LeagueTechnologyDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 592 },
    studyHead('head', { at: [34, 62, 524, 216] }),
    label({ at: [34, 286, 524, 46], look: 'c s muted lines', text: tr(5222) }),
    label('timesLb', { at: [34, 340, 262, 28], look: 's b' }),
    label('recoverLb', { at: [296, 340, 262, 28], look: 'r s muted' }),
    label('returnLb', { at: [34, 372, 524, 28], look: 'c s good', visible: false }),
    label('lockLb', { at: [34, 444, 252, 34], look: 'c s bad' }),
    costLine('goldCost', { at: [34, 444, 252, 34] }),
    price('gainLb', { at: [306, 406, 252, 34], look: 'b good', align: 'center' }),
    costLine('cost', { at: [306, 444, 252, 34] }),
    windowButtons(
      button('goldBtn', { colour: 'jade', label: tr(5223) }),
      button('donateBtn', { colour: 'gold', label: tr(5224) }),
    ),
    group(
      'critGp',
      { centerX: 0, y: 82, width: 240, height: 110, anchorX: '50%', anchorY: '50%', visible: false },
      image({ source: 'ui/medal-glow', centerX: 0, centerY: 0, width: 160 }),
      label('critLb', { at: [0, 0, 240, 110], look: 'c title', size: 52 }),
    ),
  ),
);
