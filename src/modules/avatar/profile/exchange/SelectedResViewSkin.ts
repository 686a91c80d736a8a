import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** What stands above and below the cells. */
export const around = 62 + 130;

export const SelectedResViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    group('listGrp', { left: 34, width: 524, top: 62, bottom: 130 }),
    label('emptyLb', { left: 34, width: 524, top: 62, bottom: 130, look: 'c muted', text: tr(10392), visible: false }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(12119) })),
  ),
);
