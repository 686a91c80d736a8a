import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { purse } from '#engine/controls/nodes.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { TroopsConfItem } from './TroopsConfItem.ts';

/** What is left of a kind; a tap leads to where more are trained. */
const pool = preset(purse, { plus: true, width: 127, height: 34 });

export const TroopsConfViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3210), dlgHeight: 866 },
    label('tipLb', { at: [34, 56, 524, 50], look: 'c s muted lines' }),
    label({ at: [34, 108, 524, 26], look: 'b s', text: tr('剩余兵力') }),
    group(
      { at: [34, 142, 524, 34], flow: 'row', gap: 5 },
      pool('infantryBtn', {}),
      pool('sowarBtn', {}),
      pool('archerBtn', {}),
      pool('adviserBtn', {}),
    ),
    commonList('list', { row: TroopsConfItem, gap: 8, left: 34, width: 524, top: 192, bottom: 52 }),
  ),
);
