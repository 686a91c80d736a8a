import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const AvatarRankRewardItemSkin = skin(
  { width: 564, height: 156 },
  rowPanel({}),
  label('titleLb', { at: [16, 8, 532, 30], look: 'b' }),
  group(
    { at: [14, 40, 400, 108] },
    commonList('rewards', {
      ...whole,
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      row: CommIconRender,
      horizontalGap: 4,
      itemWidth: 97,
      itemHeight: 106,
    }),
  ),
  rowButton('getBtn', { top: 62, colour: 'jade' }),
  image('stampImg', { source: 'v1_bq_jungongpaiming_png', at: [424, 48, 136] }),
);
