import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { price } from '#engine/layout/furniture/blocks.ts';
import { rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';

export const TreasureRenderSkin = skin(
  { width: 564, height: 160 },
  rowPanel({}),
  rowSlot('boxSlot', { at: [14, 38, 84] }),
  group(
    'ownerGp',
    { at: [8, 38, 104, 116] },
    avatarIcon('ownerIcon', { at: [18, 10, 68, 68] }),
    label('ownerLb', { at: [-2, 84, 110, 26], look: 'c s' }),
  ),
  label('nameLb', { at: [14, 8, 250, 28], look: 'b' }),
  label('helperLb', { at: [264, 8, 286, 28], look: 'r s good' }),
  rewardSlots('items', { at: [110, 46, 312, 72] }),
  price('costLb', { at: [420, 42, 140, 28], iconSize: 26, look: 's b', align: 'center' }),
  button('actionBtn', { colour: 'jade', at: [428, 74, 124, 50] }),
  label('tipLb', { at: [412, 126, 148, 26], look: 'c s muted', leastScale: 0.8 }),
);
