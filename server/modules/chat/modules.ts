import type { AnyModule } from '../../core/GameModule.ts';
import { rank } from './rank.ts';

export const chatModules: readonly AnyModule[] = [rank];
