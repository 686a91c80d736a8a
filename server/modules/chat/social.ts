/*
 * Keeps what ties a lord to others: friends, enemies, gifts of stamina and whom he was
 * recommended. Relations are stored by id, and names, power and the like are looked up afresh for
 * each answer. A tie between two players is written into the state of both, while a made-up lord
 * has no state, so only the player's side exists. Gifts pass through `chosen`, which marks them
 * for the day, and `playsToday` wipes those marks but keeps gifts not yet taken. Blocks lie in
 * `blacklist`, and blocking and befriending undo each other.
 */
import { clock } from '#engine/clock.ts';
import type { AvatarVo, EnemyVo, SocialUpdate } from '#modules/chat/social/messages.ts';
import { everybody } from '#modules/chat/social/SocialConst.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { loseExcess } from '../../core/limits.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { addresseeOf, blacklist } from './board.ts';
import { personNamed } from './names.ts';
import type { Person } from './people.ts';
import { citizensOf, everybodyOf, findPerson, personOf } from './people.ts';

/**
 * `f` counts the attacks, `firs` and `last` are the dates of the first and the latest.
 */
type Feud = Pick<EnemyVo, 'lock' | 'loca' | 'f' | 'last' | 'firs'>;

/** All by the ids of the other lords. */
interface Relations {
  readonly friends: Set<number>;
  /**
   * The order of entry matters: the first who is not locked goes when the list is full.
   */
  readonly enemies: Map<number, Feud>;
  /** How often each has sent him stamina that he has not taken. He takes it once a day. */
  readonly givers: Map<number, number>;
  /** Today's stamina: from whom he has taken it, and to whom he has sent some. */
  readonly taken: Set<number>;
  readonly sent: Set<number>;
  /** Who was recommended to him, until all were. */
  readonly proposed: Set<number>;
}

const recommended = 5;

export const social: GameModule<Relations> = {
  state(lord) {
    // A new lord starts with nobody. The others get six friends and three enemies from separate
    // stretches of the citizens, so nobody is both.
    const known = lord.situation === 'new' ? [] : citizensOf(lord.realm).map(({ id }) => id);
    const friends = known.slice(20, 26);
    const enemies = known.slice(10, 13).map((id, at): [number, Feud] => {
      // Steps of two and a half hours: 2.5, 5 and 7.5 hours ago.
      const last = clock.date() - (at + 1) * 9_000_000;
      return [id, { lock: 0, loca: at + 1, f: at + 1, last, firs: last }];
    });
    return {
      friends: new Set(friends),
      enemies: new Map(enemies),
      givers: new Map(friends.filter((id) => sendsDaily(lord, id)).map((id) => [id, 1])),
      taken: new Set(),
      sent: new Set(),
      proposed: new Set(),
    };
  },

  goals: { friend: 'counted' },

  requests: handlers({
    SOCIAL_INFO_REQ(lord) {
      const { friends, givers, enemies, sent, taken } = lord.of(social);
      // Whoever has given his last gift today still has his key with 0, so he stays listed until
      // the next day.
      const [f, g, b] = [friends, givers.keys(), lord.of(blacklist)].map((ids) => recordsOf(lord, ids));
      return { f, g, b, e: enemiesOf(lord, enemies.keys()), hs: [...sent], ho: [...taken] };
    },

    SOCIAL_FRIEND_REC_REQ(lord) {
      const { proposed } = lord.of(social);
      // Players come first.
      const strangers = everybodyOf(lord.realm).filter((each) => mayBefriend(lord, each) && !isBlocked(lord, each));
      const fresh = strangers.filter(({ id }) => !proposed.has(id)).slice(0, recommended);
      // Once fewer than five are new, the round starts over and the page is filled up from the
      // front. With 12 strangers the pages hold 5, 5, and then the last 2 with the first 3, and
      // only those five count as proposed afterwards.
      if (fresh.length < recommended) proposed.clear();
      const page = [...new Set([...fresh, ...strangers])].slice(0, recommended);
      for (const { id } of page) proposed.add(id);
      return { a: page.map(recordOf) };
    },
    SOCIAL_FRIEND_REQ: (lord, { tid }) => befriend(lord, [addresseeOf(lord, tid)]),
    // Here `tid` is a name, not an id.
    SOCIAL_FRIEND_NAME_REQ: (lord, { tid }) => befriend(lord, [addresseeOf(lord, personNamed(lord, tid)?.id ?? 0)]),
    SOCIAL_FRIEND_ALL_REQ: (lord, { tids }) =>
      befriend(
        lord,
        tids
          .split(',')
          .flatMap((id) => findPerson(lord, Number(id)) ?? [])
          // Whom he has blocked since they were proposed.
          .filter((each) => !isBlocked(lord, each)),
      ),
    SOCIAL_FRIEND_UN_REQ(lord, { tid }) {
      if (!lord.of(social).friends.has(tid)) refuse(Reason.unknown);
      unfriend(lord, tid);
      return { ids: [tid] };
    },

    SOCIAL_GIFT_REQ(lord, { tid }) {
      const { friends, sent } = lord.of(social);
      // What is left of the day is worked out before `chosen` adds its marks to `sent`.
      const hs = chosen(tid, friends, sent, giftsLeft(lord, 'sendPowerMaxLimit', sent));
      for (const id of hs) {
        // Only players are found here; anybody else is made up.
        const other = lord.realm.lords.get(id);
        if (other) receiveGift(other, lord.record.id);
        // Made-up lords return the favour. Not `lord.later`: he has earned it, whether or not he is still there.
        else clock.after(3000, () => receiveGift(lord, id));
      }
      lord.did('friend', hs.length);
      return { hs };
    },
    SOCIAL_GIFT_OBTAIN_REQ(lord, { tid }) {
      const { givers, taken } = lord.of(social);
      const ho = chosen(tid, givers.keys(), taken, giftsLeft(lord, 'getPowerMaxLimit', taken));
      // One gift from each. The key stays even at 0, and `taken` keeps it from being used again
      // today.
      for (const id of ho) givers.set(id, (givers.get(id) ?? 1) - 1);
      const gifts = lord.gain(lord.tables.text('social_init', 'sendPowerOnce', 'value'), ho.length);
      return { ho, ob: loseExcess(lord, gifts, Resources.stamina) };
    },

    SOCIAL_BLOCK_REQ(lord, { tid }) {
      const person = findPerson(lord, tid);
      const blocked = lord.of(blacklist);
      // He cannot block himself.
      if (!person || person.lord === lord) refuse(Reason.unknown);
      // A full list lets its oldest go.
      const bm =
        blocked.size >= lord.tables.setting('social_init', 'blackListMaxLimit') ? [...blocked].slice(0, 1) : [];
      // A set keeps the order of entry, so the first is the oldest.
      for (const id of bm) blocked.delete(id);
      blocked.add(tid);
      // Ends the friendship on both sides if there was one.
      unfriend(lord, tid);
      return { b: [recordOf(person)], bm };
    },
    SOCIAL_BLOCK_UN_REQ(lord, { tid }) {
      if (!lord.of(blacklist).delete(tid)) refuse(Reason.unknown);
    },

    SOCIAL_ENEMY_LOCK_REQ(lord, { tid, lock }) {
      // The stored feud itself is changed, so nothing has to be put back.
      (lord.of(social).enemies.get(tid) ?? refuse(Reason.unknown)).lock = lock ? 1 : 0;
      return { e: enemiesOf(lord, [tid]) };
    },
  }),

  playsToday(lord) {
    const { friends, givers, taken, sent } = lord.of(social);
    // Must come before the daily gifts below: a key left at 0 would count as a giver and keep his
    // new gift out.
    for (const [id, gifts] of givers) if (gifts === 0) givers.delete(id);
    for (const marks of [taken, sent]) marks.clear();
    // A daily gift that still waits is not doubled: whoever stays away for a week finds one, not
    // seven.
    for (const id of friends) if (sendsDaily(lord, id) && !givers.has(id)) givers.set(id, 1);
    lord.push('SOCIAL_RESET_PUSH', { g: recordsOf(lord, givers.keys()), hs: [], ho: [] });
  },
};

/** Somebody has attacked the lord's city. A full list lets the oldest go who is not locked. */
export function meetEnemy(lord: Lord, id: number): void {
  if (!findPerson(lord, id)) return;
  const { enemies } = lord.of(social);
  const feud = enemies.get(id) ?? { lock: 0, loca: 1, f: 0, firs: lord.date };
  // An enemy who is known already keeps his place in the map, so the oldest is whoever attacked
  // first, however lately he came again.
  enemies.set(id, { ...feud, f: feud.f + 1, last: lord.date });
  const isFull = enemies.size > lord.tables.setting('social_init', 'enemyListMaxLimit');
  // If all the others are locked, the newcomer himself goes: then `e` is empty and `rm` names him.
  const rm = isFull ? [...enemies.keys()].filter((each) => !enemies.get(each)?.lock).slice(0, 1) : [];
  for (const each of rm) enemies.delete(each);
  lord.push('SOCIAL_ENEMY_PUSH', { e: enemiesOf(lord, [id]), rm });
}

function recordOf({ id, name, alliance, power, head, frame, vip }: Person): AvatarVo {
  return { id, n: name, ln: alliance?.name ?? '', s: power, h: head, wid: frame, vipLv: vip };
}

/**
 * Ids that lead to nobody are left out, so the result can be shorter than the list.
 */
const recordsOf = (lord: Lord, ids: Iterable<number>) =>
  [...ids].flatMap((id) => findPerson(lord, id) ?? []).map(recordOf);

const enemiesOf = (lord: Lord, ids: Iterable<number>): EnemyVo[] =>
  recordsOf(lord, ids).flatMap((record) => {
    const feud = lord.of(social).enemies.get(record.id);
    return feud ? { ...record, ...feud } : [];
  });

// ---- friends ----

const roomOf = (lord: Lord) => lord.tables.setting('social_init', 'friendNum') - lord.of(social).friends.size;

/**
 * Looks at the lord's own list only; whether the other one has blocked him is asked in
 * `mayBefriend`.
 */
const isBlocked = (lord: Lord, { id }: Person): boolean => lord.of(blacklist).has(id);

function mayBefriend(lord: Lord, { id, lord: other }: Person): boolean {
  // Made-up lords are always willing. A player needs room in his list, must not have blocked the
  // lord, and cannot be the lord himself.
  const isWilling = !other || (other !== lord && roomOf(other) > 0 && !other.of(blacklist).has(lord.record.id));
  return isWilling && !lord.of(social).friends.has(id);
}

/** Friendship holds both ways at once, and ends a block. */
function befriend(lord: Lord, people: readonly Person[]): SocialUpdate {
  if (roomOf(lord) <= 0) refuse(Reason.friendsFull);
  const added = people.filter((each) => mayBefriend(lord, each)).slice(0, roomOf(lord));
  if (added.length === 0) {
    // Tells the two refusals apart: a player who is no friend yet but has no room gives the first
    // reason, everything else the second.
    const isFull = people.some(
      ({ id, lord: other }) => other && !lord.of(social).friends.has(id) && roomOf(other) <= 0,
    );
    refuse(isFull ? Reason.theirFriendsFull : Reason.alreadyDone);
  }
  for (const { id, lord: other } of added) {
    lord.of(social).friends.add(id);
    other?.of(social).friends.add(lord.record.id);
    other?.push('SOCIAL_FRIEND_PUSH', { f: [recordOf(personOf(lord))] });
  }
  // `delete` is true just for those who were blocked, so this lifts the blocks and lists them in
  // one go.
  return { f: added.map(recordOf), bm: added.map(({ id }) => id).filter((id) => lord.of(blacklist).delete(id)) };
}

function unfriend(lord: Lord, id: number): void {
  const other = lord.realm.lords.get(id);
  lord.of(social).friends.delete(id);
  // The other one hears of it only if he really had the lord as a friend, so blocking a stranger
  // stays unnoticed.
  if (other?.of(social).friends.delete(lord.record.id)) other.push('SOCIAL_UNFRIEND_PUSH', { ids: [lord.record.id] });
}

// ---- stamina ----

function giftsLeft({ tables }: Lord, limit: Setting<'social_init'>, done: ReadonlySet<number>): number {
  const [[, amount]] = tables.pairs('social_init', 'sendPowerOnce', 'value');
  // The limit is in stamina, not in gifts: with a limit of 50 and 5 a gift there are 10 a day, and
  // after 3 of them 7 are left.
  return Math.floor(tables.setting('social_init', limit) / amount) - done.size;
}

/** The one who is named, or `everybody`, as far as they are not done and the day allows. They count as done then. */
function chosen(tid: number, all: Iterable<number>, done: Set<number>, most: number): number[] {
  const open = [...all].filter((id) => !done.has(id) && (tid === everybody || id === tid));
  // Asked before the limit, so whoever has nobody left is told so even when his day is used up.
  if (open.length === 0) refuse(Reason.alreadyDone);
  if (most <= 0) refuse(Reason.noTriesLeft);
  const ids = open.slice(0, most);
  for (const id of ids) done.add(id);
  return ids;
}

/** Every other one of those who are made up thinks of his friends each day. */
const sendsDaily = ({ realm }: Lord, id: number): boolean => id % 2 === 1 && !realm.lords.has(id);

function receiveGift(lord: Lord, from: number): void {
  const { givers } = lord.of(social);
  givers.set(from, (givers.get(from) ?? 0) + 1);
  lord.push('SOCIAL_GIFT_PUSH', { g: recordsOf(lord, [from]) });
}
