import { button, commonDlg, costLine } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const RenameSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10270), dlgHeight: 386 },
    label('nameLb', { at: [34, 58, 524, 36], look: 'c h' }),
    group(
      { at: [34, 102, 456, 56] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 4, prompt: tr(10351), look: 'c' }),
    ),
    button('randomBtn', { colour: 'blue', icon: 'icon/dice', at: [500, 101, 58, 58] }),
    label('hintLb', { at: [34, 164, 524, 26], look: 'c s muted' }),
    costLine('costLine', { at: [34, 200, 524, 44] }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(10205) }),
      button('okBtn', { colour: 'gold', label: tr(10414) }),
    ),
  ),
);
