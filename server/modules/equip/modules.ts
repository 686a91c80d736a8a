import type { AnyModule } from '../../core/GameModule.ts';
import { artifacts } from './artifacts.ts';
import { charts } from './charts.ts';
import { equipment } from './equipment.ts';

export const equipModules: readonly AnyModule[] = [equipment, artifacts, charts];
