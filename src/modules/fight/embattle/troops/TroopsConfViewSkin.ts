import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { TroopsConfItem } from './TroopsConfItem.ts';
import { troopsPool } from './TroopsPool.ts';

export const TroopsConfViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3210), dlgHeight: 866 },
    label('tipLb', { at: [34, 56, 524, 50], look: 'c s muted lines' }),
    label({ at: [34, 106, 524, 26], look: 'b s', text: tr('剩余兵力') }),
    group(
      { at: [34, 130, 524, 56], flow: 'row', gap: 6 },
      troopsPool('infantryBtn', {}),
      troopsPool('sowarBtn', {}),
      troopsPool('archerBtn', {}),
      troopsPool('adviserBtn', {}),
    ),
    commonList('list', { row: TroopsConfItem, gap: 8, left: 34, width: 524, top: 192, bottom: 52 }),
  ),
);
