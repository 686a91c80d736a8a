import type { AnyModule } from '../../core/GameModule.ts';
import { avatarUpgAct } from './avatarUpgAct.ts';
import { dailyClock } from './dailyClock.ts';
import { donateReturn } from './donateReturn.ts';
import { eatChicken } from './eatChicken.ts';
import { activity } from './events.ts';
import { loginAct } from './loginAct.ts';
import { wish } from './wish.ts';

export const activityModules: readonly AnyModule[] = [
  avatarUpgAct,
  dailyClock,
  donateReturn,
  eatChicken,
  loginAct,
  wish,
  // Behind all events: it tells how they stand.
  activity,
];
