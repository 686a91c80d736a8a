import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { TroopsConfItem } from './TroopsConfItem.ts';

const pool = preset(button, { colour: 'blue', width: 125, height: 56 });

export const TroopsConfViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3210), dlgHeight: 866 },
    label('tipLb', { at: [34, 58, 524, 52], look: 'c s muted lines' }),
    group(
      { at: [34, 116, 524, 56], flow: 'row', gap: 8 },
      pool('infantryBtn', {}),
      pool('sowarBtn', {}),
      pool('archerBtn', {}),
      pool('adviserBtn', {}),
    ),
    commonList('list', { row: TroopsConfItem, gap: 8, left: 34, width: 524, top: 192, bottom: 52 }),
  ),
);
