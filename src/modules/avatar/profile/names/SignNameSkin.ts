import { button, commonDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const SignNameSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20224), dlgHeight: 326 },
    group(
      { at: [34, 62, 524, 88] },
      frame('ui/field'),
      textInput('signInput', { at: [16, 16, 492, 56], prompt: tr(20225), look: 'c lines', oneLine: true }),
    ),
    label('hintLb', { at: [34, 158, 524, 26], look: 'c s muted' }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(10414) })),
  ),
);
