import { assign } from '#engine/assign.ts';
import type { Lord } from '../../core/Lord.ts';
import { type Person, perRealm } from '../chat/people.ts';
import { worldOf } from '../world/surroundings.ts';
import { checkMember, leagueOf } from './membership.ts';
import { noteDeed } from './presence.ts';

/** Something that was dug up. It stays with its owner and his helper, whatever alliance each of them joins. */
export interface Treasure {
  readonly tsid: number;
  readonly tid: number;
  readonly owner: Person;
  /** He has asked for help. */
  isOffered: boolean;
  helper?: Person;
  /** A made-up member who will help then, in seconds, also if nobody plays. */
  coming?: { readonly helper: Person; readonly at: number };
  /** When it is lost without a helper; when it can be opened, in seconds. */
  readonly lostAt: number;
  opensAt: number;
  /** Who has taken his part. */
  readonly taken: Set<number>;
}

/** Seconds after which a treasure without a helper is lost. */
const life = 7200;
/** Seconds until a made-up helper comes. */
const helperAfter = 20;
/** Seconds until he opens the treasure with his own coins. */
const openedAfter = 25;

/** All that players and made-up lords have dug up. */
const hoardOf = perRealm(() => ({ lastId: 0, treasures: [] as Treasure[] }));

function anyTreasure({ realm: { tables, chance } }: Lord): number {
  const rows = tables.rows('league_treasure');
  // Great finds are rare.
  return rows[Math.floor(chance() ** 1.6 * rows.length)].id;
}
export const findOne = (lord: Lord) => ({ tsid: ++hoardOf(lord.realm).lastId, tid: anyTreasure(lord) });

export function digUp({ realm, now }: Lord, found: Pick<Treasure, 'tsid' | 'tid' | 'owner' | 'isOffered'>): void {
  hoardOf(realm).treasures.push({ ...found, lostAt: now + life, opensAt: 0, taken: new Set() });
}

/** Treasures in which the lord has a part, and those of the members of his alliance. */
export function treasuresOf(lord: Lord): Treasure[] {
  const { league } = checkMember(lord);
  const hoard = hoardOf(lord.realm);
  const me = lord.record.id;
  for (const found of hoard.treasures) {
    const { coming } = found;
    if (!found.helper && coming && coming.at <= lord.now)
      assign(found, { helper: coming.helper, opensAt: coming.at + openedAfter });
  }
  const isLost = ({ helper, coming, lostAt }: Treasure) => !helper && !coming && lostAt <= lord.now;
  const isShared = ({ taken, owner, helper }: Treasure) =>
    !!helper && [owner, helper].every(({ id, lord: player }) => !player || taken.has(id));
  hoard.treasures = hoard.treasures.filter((found) => !isLost(found) && !isShared(found));
  return hoard.treasures.filter(
    ({ owner, helper, taken }) => !taken.has(me) && (helper?.id === me || league.members.has(owner.id)),
  );
}

/** A made-up member of the owner's alliance, if there is one, will help with what a player has offered. */
export function callHelper(found: Treasure, tellOwner: (found: Treasure) => void): void {
  const { lord } = found.owner;
  const league = lord && leagueOf(lord);
  if (!league || !found.isOffered || found.helper || found.coming) return;
  const others = league.around();
  const helper = others[Math.floor(lord.realm.chance() * others.length)]?.person();
  if (!helper) return;
  found.coming = { helper, at: lord.now + helperAfter };
  noteDeed(helper, found.coming.at);
  for (const seconds of [helperAfter, helperAfter + openedAfter])
    worldOf(lord).agenda.after(seconds, () => tellOwner(found));
}
