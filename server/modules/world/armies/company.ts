import type { Lord } from '../../../core/Lord.ts';
import { type Place, tilesOfSite } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';

/** What each other member at a resource site adds to the speed at which one gathers there. */
const perMember = 0.05;

/** The four places of the site to which a place belongs, that one included. */
export const wholeSite = (lord: Lord, place: Place): Place[] =>
  tilesOfSite(place).flatMap((tile) => worldOf(lord).land.at(tile) ?? []);

/** Other members of the lord's alliance who gather at that site, and the bonus that he has among them. */
export function companyAt(lord: Lord, place: Place): { others: number; bonus: number } {
  const { alliance } = worldOf(lord);
  const others = wholeSite(lord, place).filter(({ dot }) => !dot.ie && !!dot.lid && dot.lid === alliance?.id).length;
  return { others, bonus: perMember * others };
}
