import { skipButton } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';

export const GuideFightSkin = skin(
  { width: '100%', height: '100%' },
  // In a wide window, too, it stands in the upper right corner of the battle.
  skipButton('jumpBtn', { label: tr(5541), centerX: 240 }),
);
