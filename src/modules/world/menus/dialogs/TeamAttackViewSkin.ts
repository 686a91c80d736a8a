import { button, commonDlg, tapGroup } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const choice = <const Button extends string, const Words extends string>(name: Button, words: Words, at: number) =>
  tapGroup(
    name,
    { at: [34 + 268 * (at % 2), 148 + 76 * Math.floor(at / 2), 256, 68] },
    frame('ui/panel-light'),
    image({ source: 'ui/check-off', at: [12, 12, 44] }),
    label(words, { at: [68, 0, 176, 68], look: 'b' }),
  );

export const TeamAttackViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3112), dlgHeight: 460 },
    label('desLb', { at: [34, 70, 524], look: 'c lines' }),
    choice('radioBtn0', 'radioLb0', 0),
    choice('radioBtn1', 'radioLb1', 1),
    choice('radioBtn2', 'radioLb2', 2),
    choice('radioBtn3', 'radioLb3', 3),
    image('tickImg', { source: 'ui/check-on', width: 44, height: 44 }),
    line({ at: [34, 306, 524] }, image('costImg', { width: 32 }), label('costLab', { look: 'b' })),
    windowButtons(button('attackBtn', { colour: 'gold', label: tr(3113) })),
  ),
);
