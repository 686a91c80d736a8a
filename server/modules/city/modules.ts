import type { AnyModule } from '../../core/GameModule.ts';
import { devices } from './devices.ts';
import { traps } from './traps.ts';
import { wall } from './wall.ts';

export const cityModules: readonly AnyModule[] = [wall, traps, devices];
