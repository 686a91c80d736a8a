import type { AnyModule } from '../../core/GameModule.ts';
import { armies } from './armies/armies.ts';
import { finding } from './finding.ts';
import { surroundings } from './surroundings.ts';
import { visitors } from './visitors.ts';
import { world } from './world.ts';

export const worldModules: readonly AnyModule[] = [surroundings, world, armies, finding, visitors];
