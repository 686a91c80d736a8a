import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';

export const BattleHeroIconSkin = skin(
  { width: 84, height: 126 },
  heroIcon('heroIcon', { at: [2, 0, 80, 80], touchEnabled: false }),
  progressBar('expBar', { at: [2, 84, 80, 16], colour: 'lake', slideDuration: 0, leastFill: 14 }),
  label('addExpLb', { at: [0, 102, 84, 22], look: 'night x c good', leastScale: 0.7 }),
);
