import type { AnyModule } from '../../core/GameModule.ts';

export const missionModules: readonly AnyModule[] = [];
