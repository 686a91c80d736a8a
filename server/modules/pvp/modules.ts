import type { AnyModule } from '../../core/GameModule.ts';
import { arena } from './arena/arena.ts';
import { bloodWar } from './bloodWar/bloodWar.ts';
import { duel } from './duel/duel.ts';

export const pvpModules: readonly AnyModule[] = [arena, bloodWar, duel];
