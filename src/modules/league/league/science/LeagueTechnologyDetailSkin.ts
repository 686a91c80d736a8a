import { button, commonDlg, costLine } from '#common/nodes.ts';
import { price } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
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
    group(
      { at: [34, 292, 524, 36] },
      frame('ui/heading'),
      label('timesLb', { at: [40, 0, 280, 36], look: 'b' }),
      label('recoverLb', { at: [324, 0, 200, 36], look: 'r s muted' }),
    ),
    group(
      { at: [34, 338, 252, 112] },
      frame('ui/panel-light'),
      costLine('goldCost', { at: [0, 14, 252, 40] }),
      label('lockLb', { at: [8, 14, 236, 40], look: 'c s bad' }),
      label('returnLb', { at: [8, 58, 236, 40], look: 'c s good', visible: false }),
    ),
    group(
      { at: [306, 338, 252, 112] },
      frame('ui/panel-light'),
      costLine('cost', { at: [0, 14, 252, 40] }),
      price('gainLb', { at: [0, 58, 252, 40], look: 'b good', align: 'center' }),
    ),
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
