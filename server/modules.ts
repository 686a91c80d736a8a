import type { GameModule } from './core/GameModule.ts';
import { buff } from './modules/avatar/buff.ts';
import { currency } from './modules/avatar/currency.ts';
import { growth } from './modules/avatar/growth.ts';
import { heads } from './modules/avatar/heads.ts';
import { profile } from './modules/avatar/profile.ts';
import { recharge } from './modules/avatar/recharge.ts';
import { refills } from './modules/avatar/refills.ts';
import { talents } from './modules/avatar/talents.ts';
import { build } from './modules/build/build.ts';
import { camp } from './modules/build/camp.ts';
import { city } from './modules/build/city.ts';
import { decorations } from './modules/build/decorations.ts';
import { hospital } from './modules/build/hospital.ts';
import { souls } from './modules/build/souls.ts';
import { example } from './modules/example/example.ts';
import { research } from './modules/home/research.ts';
import { bag } from './modules/items/bag.ts';
import { shop } from './modules/items/shop.ts';

/** All modules of the game. A new one needs a line here. Those that come first are settled first. */
// biome-ignore lint/suspicious/noExplicitAny: each has a state of its own
export const modules: readonly GameModule<any>[] = [
  growth,
  city,
  refills,
  profile,
  heads,
  talents,
  currency,
  recharge,
  buff,
  bag,
  shop,
  build,
  camp,
  hospital,
  decorations,
  souls,
  research,
  example,
];
