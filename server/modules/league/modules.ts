import type { AnyModule } from '../../core/GameModule.ts';
import { activity } from './activity.ts';
import { arena } from './arena.ts';
import { depot } from './depot.ts';
import { emblems } from './emblems.ts';
import { help } from './help.ts';
import { invasion } from './invasion.ts';
import { joining } from './joining.ts';
import { leading } from './leading.ts';
import { managing } from './managing.ts';
import { membership } from './membership.ts';
import { rallies } from './rallies/rallies.ts';
import { science } from './science.ts';
import { shop } from './shop.ts';
import { territory } from './territory.ts';
import { treasure } from './treasure.ts';
import { crossHegemony, hegemony } from './wars/wars.ts';
import { welfare } from './welfare.ts';

export const leagueModules: readonly AnyModule[] = [
  ...[membership, joining, managing, emblems, territory, rallies],
  ...[science, help, shop, activity, arena, treasure, welfare, invasion, depot, leading],
  ...[hegemony, crossHegemony],
];
