/*
 * Lists `research` as the one game module of this part.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { research } from './research.ts';

export const homeModules: readonly AnyModule[] = [research];
