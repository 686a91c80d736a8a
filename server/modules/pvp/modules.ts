import type { AnyModule } from '../../core/GameModule.ts';
import { arena } from './arena/arena.ts';

export const pvpModules: readonly AnyModule[] = [arena];
