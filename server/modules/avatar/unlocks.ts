import { kindsAt } from '#modules/fight/embattle/data/lineUps.ts';
import { OpenBy } from '#resource/tables/src/ids/kinds.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Tables } from '../../core/Tables.ts';

/** The level of a lord that opens a feature (`SystemId`) to him. 0 if it is open to all, or opened by something else. */
export function levelToOpen({ tables }: { readonly tables: Tables }, system: number): number {
  const [[kind, level] = [OpenBy.lordLevel, 0]] = tables.pairs('avatar_open', system, 'condition');
  return kind === OpenBy.lordLevel ? level : 0;
}

/** Positions of the formation at which his heroes can stand. */
export const openPlaces = (lord: Lord): number[] =>
  lord.tables
    .pairs('avatar_init', 'frontOpen', 'value')
    .flatMap(([place, level]) => (level <= lord.record.lv ? place : []))
    .toSorted();

/** The open positions of a hero's row. */
export function placesFor(lord: Lord, hero: number): number[] {
  const kind = lord.tables.number('hero_info', hero, 'kind');
  return openPlaces(lord).filter((place) => kindsAt(place).some((fitting) => fitting === kind));
}
