import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tapGroup } from '../nodes.ts';

/** A plate for the city's bar. In the state 'large' it stands free, on 360 x 270. */
export const PreviewItemSkin = skin(
  { width: 172, height: 54 },
  tapGroup(
    'itemGrp',
    whole,
    image({ source: 'ui/plate', ...whole, states: { large: { visible: false } } }),
    image('iconImg', { at: [6, 6, 42, 42], states: { large: { left: 100, top: 10, width: 160, height: 160 } } }),
    label('nameLb', {
      left: 54,
      right: 8,
      top: 5,
      height: 24,
      look: 's b night',
      states: { large: { left: 8, top: 184, height: 48, look: 'title' } },
    }),
    group(
      'tipGrp',
      { left: 54, right: 8, top: 27, height: 22, states: { large: { left: 8, top: 234, height: 30 } } },
      label('tipLb', { ...whole, look: 'x night gilt', states: { large: { look: 'c lit gilt' } } }),
    ),
  ),
);
