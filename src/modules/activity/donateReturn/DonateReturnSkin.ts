import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { eventHead } from '../activity/hub/nodes.ts';

export const DonateReturnSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head', { hasRules: false }),
  view(
    { top: 416, bottom: 138 },
    backdrop({ source: 'scene/field', ...whole }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 200 }),
    image({ source: 'ui/rays', centerX: 0, centerY: -60, width: 420, height: 420 }),
    image({ source: 'icon/wood', centerX: -90, centerY: -60, width: 150, height: 150 }),
    image({ source: 'icon/coin', centerX: 90, centerY: -40, width: 170, height: 170 }),
    group(
      { left: 40, right: 40, bottom: 24, height: 130, flow: 'column', gap: 8, cross: 'center' },
      label('nameLb', { look: 'c title' }),
      label('decLb', { look: 'c lit lines', width: 484 }),
    ),
  ),
  footer(84, footButtons(12, button('goDonateBtn', { colour: 'gold' }))),
);
