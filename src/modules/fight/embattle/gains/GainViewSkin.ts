import { commonList } from '#common/lists/nodes.ts';
import { buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { GainTabType } from '../EmbattleConst.ts';
import { GainItem } from './GainItem.ts';

export const GainViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3215), dlgHeight: 850 },
    buttonList('tabs', {
      tabType: TabType.SECTAB,
      names: [tr(3252), tr(3253)],
      views: [GainTabType.FIGHT, GainTabType.ASSIST],
      at: [34, 62, 524, 52],
    }),
    commonList('list', { row: GainItem, gap: 8, left: 34, width: 524, top: 130, bottom: 52 }),
  ),
);
