import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const TeamwarChapterItemSkin = skin(
  { width: 564, height: 226 },
  rowPanel('bgImg', {}),
  group(
    { at: [12, 12, 150, 202], clip: true, clipCorner: 6 },
    backdrop('fieldImg', { source: 'stage/war', ...whole }),
    image('heroImg', { at: [-6, 8, 162, 202] }),
  ),
  label('nameLb', { at: [178, 10, 370, 30], look: 'b h' }),
  group('iconTextGp', { at: [178, 44, 372, 78], flow: 'column', gap: 2 }),
  label('lockLb', { at: [178, 48, 370, 30], look: 'bad b' }),
  label({ at: [178, 122, 370, 22], look: 'x muted', text: tr(20932) }),
  commonList('itemList', {
    at: [174, 148, 380, 68],
    row: CommIconRender,
    direction: ListDirection.horizontal,
    tileLayout: true,
    itemWidth: 58,
    itemHeight: 58,
    horizontalGap: 4,
    padding: 4,
    isNest: true,
  }),
);
