import type { AnyModule } from '../../core/GameModule.ts';
import { avatarUpgAct } from './avatarUpgAct.ts';
import { dailyClock } from './dailyClock.ts';
import { donateReturn } from './donateReturn.ts';
import { eatChicken } from './eatChicken.ts';
import { activity } from './events.ts';
import { firstGift } from './firstGift.ts';
import { dcpGift, lupGift, palaceGift } from './giftPacks.ts';
import { loginAct } from './loginAct.ts';
import { peddler } from './offers.ts';
import { supplyAct, tacticsAct } from './timedOffers.ts';
import { wish } from './wish.ts';

export const activityModules: readonly AnyModule[] = [
  avatarUpgAct,
  dailyClock,
  donateReturn,
  eatChicken,
  firstGift,
  loginAct,
  wish,
  supplyAct,
  tacticsAct,
  palaceGift,
  lupGift,
  dcpGift,
  peddler,
  // Behind all events: it tells how they stand.
  activity,
];
