import { button, commonDlg } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { foeCard } from './FoeCard.ts';
import { shareMenu } from './ShareMenu.ts';

/** The popup of rebels, also of those of events. */
export const DZRebelViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3569), dlgHeight: 596 },
    foeCard('card', {}),
    button('detectBtn', { at: [404, 184, 140, 56], colour: 'blue', label: tr(3576) }),
    label('searchLb', { at: [34, 440, 524, 34], look: 'c b bad' }),
    label('tipLab', { at: [34, 418, 252, 26], look: 'c s bad' }),
    group(
      'costTenGrp',
      { at: [34, 444, 252, 34] },
      line({ width: 252 }, image('costTenImg', { width: 32 }), label('costTenLab', { look: 'b' })),
    ),
    group(
      'costGrp',
      { at: [306, 444, 252, 34] },
      line({ width: 252 }, image('costImg', { width: 32 }), label('costLab', { look: 'b' })),
    ),
    windowButtons(
      button('atkTenBtn', { colour: 'jade', label: tr(20577) }),
      button('atkOrSearchBtn', { colour: 'gold' }),
    ),
  ),
  shareMenu('shareMenu', {}),
);
