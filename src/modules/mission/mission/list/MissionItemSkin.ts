import { button } from '#common/nodes.ts';
import { rowDone, rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { SmallRewardChip } from './RewardChip.ts';

export const MissionItemSkin = skin(
  { width: 564, height: 121, states: { heading: { height: 42 } } },
  group(
    { at: [0, 4, 564, 36], visible: false, states: { heading: { visible: true } } },
    frame('ui/heading'),
    label('titleLb', { left: 40, right: 0, top: 0, bottom: 0, look: 'b' }),
  ),
  group(
    { ...whole, states: { heading: { visible: false } } },
    rowPanel({}),
    rowSlot('iconSlot', { at: [12, 18, 84], rank: 3 }),
    label('descLb', { at: [108, 14, 444, 30], look: 'b' }),
    rowGroup('chips', {
      at: [106, 47, 324, 64],
      flow: 'tile',
      columns: 4,
      rowWidth: 81,
      rowHeight: 31,
      row: SmallRewardChip,
    }),
    button('taskBtn', { at: [432, 52, 120, 50] }),
    rowDone('doneLb', { at: [432, 52, 120, 50], text: tr(7412) }),
  ),
);
