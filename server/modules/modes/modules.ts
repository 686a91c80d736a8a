/*
 * Gathers the game modules of the modes in one read-only list; importing it also runs their
 * top-level code, such as the contests of maze and teamWar.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { altars } from './altars.ts';
import { boatRace } from './boatRace/boatRace.ts';
import { campaign } from './campaign/campaign.ts';
import { drill } from './drill.ts';
import { expedition } from './expedition.ts';
import { maze } from './maze/maze.ts';
import { teamWar } from './teamWar.ts';
import { warHall } from './warHall.ts';

export const modesModules: readonly AnyModule[] = [
  campaign,
  altars,
  drill,
  expedition,
  maze,
  teamWar,
  boatRace,
  warHall,
];
