import type { AnyModule } from '../../core/GameModule.ts';

export const fightModules: readonly AnyModule[] = [];
