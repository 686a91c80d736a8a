/*
 * Gathers the two mission modules into one read-only list.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { mission } from './mission.ts';
import { plot } from './plot.ts';

export const missionModules: readonly AnyModule[] = [mission, plot];
