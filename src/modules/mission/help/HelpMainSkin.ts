import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { HelpSelTab } from './HelpSelTab.ts';

export const HelpMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(7504) },
    commonList('tabList', { row: HelpSelTab, left: 38, width: 132, top: 112, bottom: 62 }),
    scroller('entryScroller', { left: 182, width: 420, top: 112, bottom: 62, flow: 'column', gap: 8 }),
  ),
);
