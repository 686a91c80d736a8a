import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { foeCard } from './FoeCard.ts';
import { shareMenu } from './ShareMenu.ts';

/** The popup of the rebels' chiefs, and of the bosses of events. `jisha` counts the kills of those. */
export const DongZhuoViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3455), dlgHeight: 576 },
    foeCard('card', {}),
    label('jisha', { at: [322, 182, 220, 28], look: 'r s muted' }),
    label('leftCdLb', { at: [322, 214, 220, 28], look: 'r b' }),
    label('moveTipLb', { at: [34, 422, 524, 32], look: 'c b bad' }),
    windowButtons(button('detectBtn', { colour: 'blue', label: tr(3576) }), button('atkBtn', { colour: 'gold' })),
  ),
  shareMenu('shareMenu', {}),
);
