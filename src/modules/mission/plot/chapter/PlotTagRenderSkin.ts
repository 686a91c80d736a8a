import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { RewardChip } from '../../mission/list/RewardChip.ts';

export const PlotTagRenderSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  label('descLb', { at: [20, 14, 400, 30], look: 'b' }),
  rowGroup('chips', { at: [18, 50], flow: 'row', rowWidth: 96, rowHeight: 32, row: RewardChip }),
  image('takenImg', { source: 'ui/met', at: [392, 33, 30, 30] }),
  button('goBtn', { at: [432, 23, 120, 50] }),
);
