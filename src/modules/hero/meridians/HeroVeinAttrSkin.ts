import { button, commonDlg } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { twoColumns } from '../widgets/IconAndTextRender.ts';
import { costList } from '../widgets/ItemConsumeView.ts';

/** For all three kinds of meridians: those that bring a skill show `skillGp` too. */
export const HeroVeinAttrSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      group(
        'skillGp',
        { width: 524, flow: 'column', gap: 10, visible: false },
        group(
          { width: 524, height: 36 },
          frame('ui/heading'),
          label('skillTitleLb', { at: [40, 0, 480, 36], look: 'b' }),
        ),
        group(
          { width: 524, height: 76 },
          slot('skillSlot', { at: [0, 0, 76], rank: 4 }),
          label('skillNameLb', { at: [90, 0, 434, 76], look: 'h' }),
        ),
        label('skillDescLb', { width: 524, look: 's lines' }),
      ),
      heading({ width: 524 }, tr(20483)),
      rowGroup('bonusList', twoColumns(524)),
      group('costGp', { width: 524, flow: 'column', gap: 10 }, heading({ width: 524 }, tr(7255)), costList),
      label('tipLb', { width: 524, height: 28, look: 'c b bad' }),
    ),
    windowButtons(button('openBtn')),
  ),
);
