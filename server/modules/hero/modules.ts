import type { AnyModule } from '../../core/GameModule.ts';
import { heroes } from './heroes.ts';
import { heroLoad } from './heroLoad.ts';
import { raising } from './raising.ts';
import { tavern } from './tavern.ts';

export const heroModules: readonly AnyModule[] = [heroes, heroLoad, raising, tavern];
