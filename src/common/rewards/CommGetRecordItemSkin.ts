import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';

export const CommGetRecordItemSkin = skin(
  { width: 524 },
  rowPanel({}),
  group(
    { left: 12, width: 500, top: 0, flow: 'column', gap: 8, padding: [12, 0, 12, 0] },
    group(
      'tipGrp',
      { width: 500, height: 26 },
      label('leftLb', { at: [0, 0, 320, 26], look: 'b' }),
      label('centreLb', { at: [0, 0, 500, 26], look: 'c b' }),
      label('rightLb', { at: [320, 0, 180, 26], look: 'r s muted' }),
    ),
    rowGroup('icons', { row: CommIconRender, flow: 'tile', columns: 4, gap: 8, width: 500 }),
  ),
);
