import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { EmbattlePresetItem } from './EmbattlePresetItem.ts';

export const EmbattlePresetViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3286), dlgHeight: 880 },
    commonList('list', { row: EmbattlePresetItem, gap: 12, left: 34, width: 524, top: 62, bottom: 52 }),
  ),
);
