import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { commonList } from '../lists/nodes.ts';
import { commonDlg } from '../nodes.ts';
import { CommGetRecordItem } from './CommGetRecordItem.ts';

export const CommGetRecordSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 900 },
    group({ left: 34, width: 524, top: 62, bottom: 46 }, commonList('list', { row: CommGetRecordItem, gap: 8 })),
  ),
);
