import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { HelpSelTab } from './HelpSelTab.ts';

export const HelpMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(7504), silk: 'court' },
    view(
      { height: 316 },
      image({ source: 'hall/library', at: [0, -60, 564, 560] }),
      image({ source: 'guide/advisor-greet', at: [6, 18, 190] }),
      group(
        { at: [196, 50, 344, 110] },
        frame('guide/bubble-light-left'),
        label({ at: [34, 16, 296, 34], look: 'b', text: tr(7554) }),
        label({ at: [34, 50, 296, 30], look: 's muted', text: tr(7555) }),
      ),
      commonList('tabList', {
        row: HelpSelTab,
        direction: ListDirection.horizontal,
        gap: 6,
        left: 10,
        width: 544,
        top: 200,
        height: 106,
      }),
    ),
    scroller('entryScroller', { left: 38, width: 564, top: 438, bottom: 62, flow: 'column', gap: 8 }),
  ),
);
