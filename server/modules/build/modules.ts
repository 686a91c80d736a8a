import type { AnyModule } from '../../core/GameModule.ts';
import { build } from './build.ts';
import { camp } from './camp.ts';
import { decorations } from './decorations.ts';
import { hospital } from './hospital.ts';
import { souls } from './souls.ts';

export const buildModules: readonly AnyModule[] = [souls, build, camp, hospital, decorations];
