import type { AnyModule } from '../../core/GameModule.ts';
import { eatChicken } from './eatChicken.ts';
import { activity } from './events.ts';

export const activityModules: readonly AnyModule[] = [
  eatChicken,
  // Behind all events: it tells how they stand.
  activity,
];
