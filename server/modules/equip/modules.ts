/*
 * Gathers the modules for gear, from equipment to regalia, into one read-only list under the type
 * that they have in common.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { artifacts } from './artifacts.ts';
import { books } from './books.ts';
import { charts } from './charts.ts';
import { equipment } from './equipment.ts';
import { featherHall } from './featherHall.ts';
import { feathers } from './feathers.ts';
import { godsuit } from './godsuit.ts';

export const equipModules: readonly AnyModule[] = [equipment, artifacts, charts, books, feathers, featherHall, godsuit];
