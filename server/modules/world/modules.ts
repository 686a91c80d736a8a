import type { AnyModule } from '../../core/GameModule.ts';
import { world } from './world.ts';

export const worldModules: readonly AnyModule[] = [world];
