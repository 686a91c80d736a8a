/*
 * Gathers this folder's modules into one list, here a single one.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { battles } from './fight.ts';

export const fightModules: readonly AnyModule[] = [battles];
