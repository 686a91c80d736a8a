import { buyWindow } from '#common/items/buying/buyWindow.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const BuyOrderViewSkin = buyWindow(
  tr(10257),
  tr(10252),
  520,
  line(
    { at: [34, 360, 524, 26], gap: 8 },
    label({ look: 's muted', text: tr(10256) }),
    label('cdLb', { look: 's muted b' }),
  ),
);
