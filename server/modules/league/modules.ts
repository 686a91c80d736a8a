import type { AnyModule } from '../../core/GameModule.ts';
import { features } from './features.ts';
import { joining } from './joining.ts';
import { managing } from './managing.ts';
import { membership } from './membership.ts';

export const leagueModules: readonly AnyModule[] = [membership, joining, managing, features];
