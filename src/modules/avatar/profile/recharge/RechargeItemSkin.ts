import { button } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const RechargeItemSkin = skin(
  { width: 180, height: 246 },
  frame('ui/panel-light'),
  label('goldLb', { at: [8, 10, 164, 28], look: 'c b' }),
  slot('slot', { rank: 4, at: [42, 44, 96] }),
  image('bonusImg', { source: 'badge/tag-bonus', at: [0, 32, 108] }),
  label('bonusLb', { at: [8, 148, 164, 24], look: 'c s good b' }),
  button('priceBtn', { colour: 'blue', at: [12, 182, 156, 50] }),
);
