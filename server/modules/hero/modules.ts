/*
 * Lists the modules for loading heroes, raising them and drawing new ones.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { heroLoad } from './heroLoad.ts';
import { raising } from './raising.ts';
import { tavern } from './tavern.ts';

export const heroModules: readonly AnyModule[] = [heroLoad, raising, tavern];
