import { button, commonDlg } from '../../../../common/nodes.ts';
import { progressBar } from '../../../../engine/controls/nodes.ts';
import { windowButtons } from '../../../../engine/layout/furniture/feet.ts';

import { skin } from '../../../../engine/layout/node.ts';
import { group, image, label } from '../../../../engine/layout/nodes.ts';
import { tr } from '../../../../engine/layout/texts.ts';
import { talentView } from './TalentView.ts';

export const TalentDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10281), dlgHeight: 410 },
    talentView('talentIcon', { at: [12, 62], showMore: false }),
    label('nameLb', { at: [146, 62, 412, 32], look: 'h' }),
    group(
      'levelGrp',
      { at: [146, 96, 412, 24], flow: 'row', gap: 8, cross: 'center' },
      label('levelLb', { look: 'muted' }),
      image({ source: 'ui/becomes', width: 26 }),
      label('nextLb', { look: 'good b' }),
    ),
    progressBar('levelBar', { at: [146, 124, 412, 26] }),
    label('descLb', { at: [34, 168, 524, 50], look: 'lines' }),
    label('effectLb', { at: [34, 222, 524, 28], look: 'b' }),
    group(
      'unlockGrp',
      { at: [34, 222, 524, 28], flow: 'row', gap: 10, cross: 'center' },
      label({ look: 'muted', text: tr(10292) }),
      label('unlockLb', { look: 'b' }),
    ),
    label('pointsLb', { at: [34, 256, 524, 28], look: 's muted' }),
    windowButtons(
      button('fullBtn', { colour: 'blue', label: tr(10282) }),
      button('levelUpBtn', { colour: 'gold', label: tr(1310) }),
    ),
    windowButtons(button('useBtn', { colour: 'gold', label: tr(10298) })),
  ),
);
