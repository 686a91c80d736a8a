import { button, commonDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const TalentSearchViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 330 },
    label('tipLb', { at: [34, 62, 524, 28], look: 'c b' }),
    group(
      { at: [34, 100, 380, 56] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 4, prompt: tr(10237), look: 'c' }),
    ),
    button('pickBtn', { colour: 'blue', label: tr(10241), at: [426, 98, 132, 56] }),
    label('useLb', { at: [34, 166, 524, 28], look: 'c s muted', text: tr(10243) }),
    windowButtons(button('searchBtn', { colour: 'jade' })),
  ),
);
