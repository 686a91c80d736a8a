import { button, commonDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const MissionRenameSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5540), dlgHeight: 300 },
    group(
      { at: [34, 74, 456, 56] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 4, prompt: tr(10351), look: 'c', proposes: true }),
    ),
    button('randomBtn', { colour: 'blue', icon: 'icon/dice', at: [500, 73, 58, 58] }),
    label('hintLb', { at: [34, 140, 524, 26], look: 'c s muted' }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(10206) })),
  ),
);
