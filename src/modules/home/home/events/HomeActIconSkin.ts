import { tapGroup } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { scroller } from '#engine/scroll/nodes.ts';

/** Between what stands on both sides of the city. */
export const HomeActIconSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'moveGp',
    { left: 168, right: 92, top: 130, height: 164 },
    scroller('iconGp', {
      ...{ left: 0, right: 50, top: 0, bottom: 0, flow: 'tile', gap: 2, gapY: 6, align: 'end' },
      ...{ direction: 'none', bars: 'never' },
    }),
    tapGroup(
      'foldBtn',
      { right: 0, top: 0, width: 44, height: 44 },
      image({ source: 'ui/sign-next', left: 0, right: 0, top: 0, bottom: 0 }),
    ),
  ),
);
