import type { Mending } from '#modules/world/world/rules/prosperity.ts';
import type { Tables } from './Tables.ts';

export const mendingOf = (tables: Tables): Mending => ({
  perMinute: tables.setting('build_init', 'reProTime'),
  burnsBelow: tables.setting('world_init', 'firePercent'),
});
