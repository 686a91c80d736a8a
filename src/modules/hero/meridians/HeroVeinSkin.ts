import { button, fullDlg } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { heroStrip } from '../widgets/furniture.ts';
import { heroStage } from '../widgets/HeroStage.ts';
import { IconAndTextRender, twoColumns } from '../widgets/IconAndTextRender.ts';
import { meridianChart } from './MeridianChart.ts';

export const HeroVeinSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    { title: tr(20489), leastHeight: 1138 },
    heroStrip,
    group(
      { left: 38, width: 564, top: 200, bottom: 424 },
      heroStage('portrait', whole),
      meridianChart('chart', { left: 0, centerY: -12, width: 564, height: 390 }),
    ),
    heading({ left: 38, bottom: 380 }, tr('合计加成')),
    group({ left: 38, bottom: 142, width: 564, height: 232 }, rowGroup('bonusList', twoColumns(564, 41))),
    footer(
      84,
      rowGroup('materialList', {
        row: IconAndTextRender,
        at: [16, 15],
        height: 54,
        flow: 'row',
        rowWidth: 280,
        rowHeight: 54,
        gap: 8,
      }),
      footButtons(12, button('composeBtn', { colour: 'blue', label: tr(20491) })),
    ),
  ),
);
