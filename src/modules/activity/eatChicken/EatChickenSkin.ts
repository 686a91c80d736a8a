import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { eventHead } from '../activity/hub/nodes.ts';

export const EatChickenSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head', { hasRules: false }),
  view(
    { top: 416, bottom: 182 },
    // In a low window the lanterns hang beside the lines at its head.
    backdrop('bgImg', { ...whole, above: 0.3 }),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 120 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 140 }),
    label('topLb', { left: 40, right: 40, top: 14, look: 'c lit lines' }),
    label('buyLb', { left: 20, right: 20, bottom: 54, look: 'c lit', text: tr(1723) }),
    label('eatTimeLb', { left: 20, right: 20, bottom: 20, look: 'c lit s' }),
  ),
  footer(
    128,
    label('eatTipLb', { at: [20, 10, 528, 34], look: 'c night b' }),
    group('wxNoticeGp', { at: [24, 56, 180, 56] }),
    button('eatBtn', { at: [189, 50, 190, 60], colour: 'gold' }),
  ),
);
