import type { AnyModule } from '../../core/GameModule.ts';
import { features } from './features.ts';
import { joining } from './joining.ts';
import { managing } from './managing.ts';
import { membership } from './membership.ts';
import { territory } from './territory.ts';

export const leagueModules: readonly AnyModule[] = [membership, joining, managing, territory, features];
