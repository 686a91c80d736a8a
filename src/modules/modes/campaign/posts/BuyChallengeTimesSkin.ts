import { button, commonDlg, horizontalSlider } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const BuyChallengeTimesSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1549), dlgHeight: 424 },
    label('tipLb', { at: [34, 66, 524, 36], look: 'c muted' }),
    group(
      { at: [34, 112, 524, 124] },
      frame('ui/panel-light'),
      label('chooseLb', { text: tr(1547), at: [16, 12, 160, 36], look: 'b' }),
      label('timesLb', { at: [182, 12, 160, 36], look: 'c h' }),
      button('subBtn', { face: 'ui/sign-minus', at: [12, 58, 56, 56] }),
      horizontalSlider('timeSlider', { left: 84, right: 84, top: 62, height: 48 }),
      button('plusBtn', { face: 'ui/sign-plus', right: 12, top: 58, width: 56, height: 56 }),
    ),
    iconLabel('costLb', {
      at: [34, 254, 524, 40],
      icon: 'icon/coin',
      iconSize: 32,
      gap: 6,
      look: 'b',
      align: 'center',
    }),
    windowButtons(button('buyBtn', { colour: 'gold', label: tr(1550) })),
  ),
);
