import { skin } from '#engine/layout/node.ts';
import { shareMenu } from '../../world/popups/ShareMenu.ts';
import { actionRing } from '../parts/ActionRing.ts';
import { belowMiddle, menuGround } from '../parts/nodes.ts';
import { cardBelow, cardReach, ringCard } from '../parts/RingCard.ts';

export const WorldDotMenuSkin = skin(
  { width: '100%', height: '100%' },
  menuGround(),
  actionRing('btnGroup', {}),
  belowMiddle(cardBelow, ringCard('card', {})),
  shareMenu('shareMenu', { reach: cardReach }),
);
