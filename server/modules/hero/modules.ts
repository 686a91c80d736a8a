import type { AnyModule } from '../../core/GameModule.ts';

export const heroModules: readonly AnyModule[] = [];
