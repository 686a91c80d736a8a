import { button, commonDlg } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';

import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { talentView } from './nodes.ts';

export const TalentDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10281) },
    windowMiddle(
      'midGrp',
      { gap: 8 },
      group(
        { width: 524, height: 92 },
        talentView('talentIcon', { at: [-22, 0], showMore: false }),
        label('nameLb', { at: [112, 0, 412, 32], look: 'h' }),
        group(
          'levelGrp',
          { at: [112, 33, 412, 24], flow: 'row', gap: 8, cross: 'center' },
          label('levelLb', { look: 'muted' }),
          image({ source: 'ui/becomes', width: 26 }),
          label('nextLb', { look: 'good b' }),
        ),
        progressBar('levelBar', { at: [112, 62, 412, 26] }),
      ),
      label('descLb', { width: 524, look: 'lines' }),
      label('effectLb', { width: 524, height: 28, look: 'b' }),
      group(
        'unlockGrp',
        { width: 524, height: 28, flow: 'row', gap: 10, cross: 'center' },
        label({ look: 'muted', text: tr(10292) }),
        label('unlockLb', { look: 'b' }),
      ),
      label('pointsLb', { width: 524, height: 24, look: 's muted' }),
    ),
    windowButtons(
      button('fullBtn', { colour: 'blue', label: tr(10282) }),
      button('levelUpBtn', { colour: 'gold', label: tr(1310) }),
    ),
    windowButtons(button('useBtn', { colour: 'gold', label: tr(10298) })),
  ),
);
