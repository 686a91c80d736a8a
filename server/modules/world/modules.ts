/*
 * Gathers the modules of the world map in one array, so that whoever puts the server together
 * imports a single name; a module written for this folder joins the others by its entry here.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { armies } from './armies/armies.ts';
import { orders } from './armies/orders.ts';
import { cards } from './cards.ts';
import { finding } from './finding.ts';
import { migration } from './migration.ts';
import { search } from './search.ts';
import { shield } from './shield.ts';
import { visitors } from './visitors.ts';
import { cityWar } from './war/cityWar.ts';
import { warState } from './war/warState.ts';
import { world } from './world.ts';

export const worldModules: readonly AnyModule[] = [
  world,
  armies,
  finding,
  visitors,
  shield,
  orders,
  migration,
  search,
  cards,
  warState,
  cityWar,
];
