import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** An entry of a menu. Its kinds show what they need of it. */
export const FlowMenuItemSkin = skin(
  { height: 60 },
  group('touchGroup', { ...whole, touchEnabled: true }, frame('ui/panel-dark')),
  image('selectedImg', { source: 'ui/field-dark', visible: false, ...whole }),
  group(
    { left: 14, right: 14, top: 0, bottom: 4, flow: 'row', gap: 8, cross: 'center', align: 'center' },
    image('iconImg', { visible: false }),
    label('nameLb', { look: 'night b' }),
    image('tickImg', { source: 'ui/met', width: 28, visible: false }),
  ),
  image('lineImg', { source: 'v1_img_bdfgx_png', left: 8, right: 8, top: -3, visible: false }),
);
