import { sortedBy } from '#common/records/sortedBy.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Person } from '../chat/people.ts';
import { companyAt, wholeSite } from '../world/armies/company.ts';
import { distance, occupy, type Place, vacate } from '../world/land/Place.ts';
import { tellPlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { asNeighbour } from './helpers.ts';
import { checkMember } from './membership.ts';
import { noteDeed } from './presence.ts';

/** How far from the lord's city members gather, in tiles. */
const reach = 14;
/** Members at each of the nearest sites, a third of all at most. */
const crews = [3, 2, 1];
/** Seconds for which one stays. */
const shift = 3600;

/** When each member has last left a site: the others come before him. */
const leftAt = new WeakMap<Person, number>();

/** One place of each resource site near the lord, and of those where his own armies are; the nearest first. */
function sitesNear(lord: Lord): Place[] {
  const { land, home, armies } = worldOf(lord);
  const places = [...land.around(home, reach), ...[...armies.values()].map(({ target }) => target)];
  const mines = places.filter(({ dot }) => dot.t === ViewDotType.mine);
  const sites = new Set(mines.map((place) => wholeSite(lord, place)[0]));
  return [...sites].sort((a, b) => distance(a.dot, home) - distance(b.dot, home));
}

/** Made-up members come to gather at the nearest sites. One place at each is left for the lord, and those to which he marches. */
function sendMembers(lord: Lord, sites: readonly Place[]): void {
  const { land, agenda, armies } = worldOf(lord);
  const { league } = checkMember(lord);
  const out = new Set([...land.places].map(({ dot }) => dot.oid));
  const all = league.madeUp();
  const idle = sortedBy(
    league.around().filter(({ id }) => !out.has(id)),
    ({ person }) => leftAt.get(person()) ?? 0,
  );
  const wanted = Math.ceil(all.length / 3) - all.filter(({ id }) => out.has(id)).length;
  const targets = new Set([...armies.values()].map(({ target }) => target));
  const room = sites.slice(0, crews.length).flatMap((site, at) => {
    const free = wholeSite(lord, site).filter((place) => !place.dot.oid && !targets.has(place));
    return free.slice(1, 1 + Math.max(0, crews[at] - companyAt(lord, site).others));
  });
  for (const [at, place] of room.slice(0, Math.max(0, Math.min(wanted, idle.length))).entries()) {
    const person = idle[at].person();
    const gatherer = asNeighbour(lord, person);
    noteDeed(person);
    occupy(place, gatherer);
    tellPlace(lord, place);
    agenda.after(shift, () => {
      if (place.neighbour !== gatherer) return;
      leftAt.set(person, agenda.now);
      vacate(place);
      tellPlace(lord, place);
    });
  }
}

/** Sites at which members gather. */
export function sitesOf(lord: Lord) {
  const sites = sitesNear(lord);
  sendMembers(lord, sites);
  return sites.flatMap((site) => {
    const { others, bonus: buff } = companyAt(lord, site);
    const hasSelf = Number(wholeSite(lord, site).some(({ dot }) => dot.ie));
    const { x, y, tid: mTid = 0 } = site.dot;
    const people = others + hasSelf;
    return people > 0 ? { mTid, point: { x, y }, people, buff, hasSelf } : [];
  });
}
