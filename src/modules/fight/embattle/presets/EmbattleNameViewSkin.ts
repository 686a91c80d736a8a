import { button, commonDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const EmbattleNameViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3212), dlgHeight: 300 },
    group(
      { at: [34, 72, 524, 56] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 4, look: 'c' }),
    ),
    label('tipLb', { at: [34, 136, 524, 26], look: 'c s muted' }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(3214) }),
      button('submitBtn', { colour: 'gold', label: tr(3211) }),
    ),
  ),
);
