import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const WxSubscriptionUiSkin = skin(
  { height: 44 },
  group(
    'touchGp',
    { height: 44, flow: 'row', gap: 8, cross: 'center', touchEnabled: true, touchChildren: false },
    group(
      { width: 44, height: 44 },
      image({ source: 'ui/check-off', width: 44 }),
      image('tickImg', { source: 'ui/check-on', width: 44, visible: false }),
    ),
    label('contentLb', { look: 'lit s' }),
  ),
);
