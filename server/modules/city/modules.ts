import type { AnyModule } from '../../core/GameModule.ts';
import { devices } from './devices.ts';
import { offices } from './offices.ts';
import { prison } from './prison.ts';
import { production } from './production.ts';
import { harbour } from './ship.ts';
import { traps } from './traps.ts';
import { wall } from './wall.ts';

export const cityModules: readonly AnyModule[] = [wall, traps, devices, production, prison, harbour, offices];
