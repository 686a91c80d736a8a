import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { WantedBody, WantedRecord } from '#modules/activity/imperialCourt/messages.ts';
import { matchOf } from '#modules/fight/fight/MatchRules.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { levelToOpen } from '../../avatar/unlocks.ts';
import { Contest, weekAt } from '../../chat/Contest.ts';
import { scoreByPower } from '../../chat/crowd.ts';
import { News, newsFor } from '../../chat/news.ts';
import { perRealm } from '../../chat/people.ts';
import { crowdScores, rankMore, rankScores, scoredIn } from '../../chat/rank.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { allHeroes, sheetOf } from '../../hero/heroes.ts';
import { postUnclaimed } from '../../mail/unclaimed.ts';
import { powerOfHeroes } from '../../pvp/fighters.ts';
import { secondsUntil } from '../../world/Agenda.ts';
import { troopsOfGroup } from '../../world/armies/bosses.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import { finds, huntOf, noteVictory, tellVictories } from '../../world/armies/hunt.ts';
import type { Place } from '../../world/land/Place.ts';
import { removePlace } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { claimPlace, tiersIn } from '../contests.ts';
import { settingOf } from './hunting.ts';
import { clearPrey, type Offset, putNear } from './prey.ts';

type Type = 1 | 2 | 3;
const types: readonly Type[] = [1, 2, 3];

/** Whom the lord has caught by type, and what they were worth. */
interface Bag {
  readonly kills: Record<Type, number>;
  points: number;
}
const newBag = (): Bag => ({ kills: { 1: 0, 2: 0, 3: 0 }, points: 0 });

interface Bounties {
  /** How many men the lord has caught in this hunt. */
  caught: number;
  thisWeek: Bag;
  readonly ever: Bag;
  /** By their places, and also those who were caught. */
  readonly men: Map<Place, WantedRecord>;
  /** When this hunt ends and the next one starts; and when new men of each type are wanted. In seconds like `lord.now`. */
  endsAt: number;
  startsAt: number;
  readonly freshAt: Record<Type, number>;
  /** His place of last week, and whether he has claimed its reward. */
  lastWeek: { k: number; v: boolean } | undefined;
  hasBegun: boolean;
}

/** Seconds of a hunt. */
const length = 1800;
/** Seconds until the next one starts. */
const pause = 600;
/** Seconds until new men of each type are wanted. */
const fresh: Readonly<Record<Type, number>> = { 1: 300, 2: 600, 3: 900 };
const worth: Readonly<Record<Type, number>> = { 1: 10, 2: 30, 3: 80 };

/** Round the city, type by type. */
const hideouts: Readonly<Record<Type, readonly Offset[]>> = {
  1: [
    [-3, 4],
    [4, -3],
    [9, 5],
  ],
  2: [
    [-8, 5],
    [5, 9],
    [11, 3],
  ],
  3: [
    [-11, 3],
    [2, 11],
    [12, 8],
  ],
};

export const bounty: GameModule<Bounties> = {
  state: ({ situation }) => ({
    caught: 0,
    thisWeek: newBag(),
    ever: newBag(),
    men: new Map(),
    endsAt: 0,
    startsAt: 0,
    freshAt: { 1: 0, 2: 0, 3: 0 },
    lastWeek: { mid: { k: 34, v: false }, rich: { k: 2, v: false }, poor: undefined, new: undefined }[situation],
    hasBegun: false,
  }),

  settle(lord) {
    if (!lord.of(bounty).hasBegun && lord.record.lv >= levelToOpen(lord, SystemId.bounty)) begin(lord);
  },

  requests: handlers({
    WANTED_LOAD_REQ(lord) {
      const { caught, lastWeek, men } = lord.of(bounty);
      return { kn: caught, ...(lastWeek && { isClaim: lastWeek }), ...times(lord), dots: [...men.values()] };
    },

    WANTED_CLAIM_REWARD_REQ(lord) {
      const state = lord.of(bounty);
      const { lastWeek } = state;
      if (!lastWeek) return refuse(Reason.notReached);
      if (lastWeek.v) refuse(Reason.alreadyClaimed);
      const ob = claimPlace(lord, prizesOf(lord), lastWeek.k);
      state.lastWeek = { ...lastWeek, v: true };
      return { isClaim: state.lastWeek, ob };
    },
  }),
};
const rankings = { [RankIds.ImperialCourtWeekRank]: 'thisWeek', [RankIds.ImperialCourtAllRank]: 'ever' } as const;
for (const [type, bag] of Object.entries(rankings)) {
  rankScores[Number(type)] = (lord) => lord.of(bounty)[bag].points;
  rankMore[Number(type)] = (lord) => ({ js: lord.of(bounty)[bag].kills });
}

const now = () => Math.floor(clock.date() / 1000);
/** The week in which somebody first looks at the ranking: from then on others add what they earn to what they have caught before. */
const firstWeek = perRealm(() => weekAt(now()));
crowdScores[RankIds.ImperialCourtAllRank] = (realm, person) => {
  const { ImperialCourtWeekRank: variesBy, ImperialCourtAllRank: ever } = RankIds;
  let score = scoreByPower(person.power, ever);
  for (let week = firstWeek(realm); week.start <= now(); week = weekAt(week.end))
    score += scoredIn({ ...week, variesBy }, person, scoreByPower(person.power, variesBy), now());
  return score;
};

const prizesOf = (lord: Lord) => tiersIn(lord.tables.text('wanted_init', 'pointRankAwards', 'value'));
new Contest({
  ranks: [RankIds.ImperialCourtWeekRank],
  termAt: weekAt,
  ended(lord, k) {
    postUnclaimed(lord, `Bounty, place ${lord.of(bounty).lastWeek?.k}`, { WANTED_CLAIM_REWARD_REQ: [{}] });
    // Nothing waits for a place without a reward.
    const isClaim = { k, v: !prizesOf(lord).some(({ r }) => Number(r.k) <= k && k <= Number(r.v)) };
    assign(lord.of(bounty), { thisWeek: newBag(), lastWeek: isClaim });
    lord.push('WANTED_UPDATE_PUSH', { isClaim });
  },
});

/** How many of a type the lord has yet to catch. */
const atLarge = (lord: Lord, type: Type): number =>
  [...lord.of(bounty).men.values()].filter(
    ({ rTid, trp }) => trp > 0 && lord.tables.number('wanted_npc', rTid, 'type') === type,
  ).length;

function times(lord: Lord): WantedBody {
  const { endsAt, startsAt, freshAt } = lord.of(bounty);
  // New ones only take the places of those who were caught.
  const next = (type: Type) => (atLarge(lord, type) < hideouts[type].length ? secondsUntil(freshAt[type]) : 0);
  const cd = { 1: next(1), 2: next(2), 3: next(3) };
  return { t: secondsUntil(startsAt), e: secondsUntil(endsAt), cd };
}

function begin(lord: Lord): void {
  const [state, { agenda }] = [lord.of(bounty), worldOf(lord)];
  assign(state, { hasBegun: true, caught: 0, startsAt: 0, endsAt: agenda.now + length });
  for (const type of types) bringMen(lord, type);
  lord.push('WANTED_UPDATE_PUSH', { kn: 0, ...times(lord), dots: [...state.men.values()] });
  if (lord.send) newsFor(lord, News.huntBegins);
  agenda.after(length, () => {
    state.men.clear();
    clearPrey(lord, [ViewDotType.imperialCourt]);
    state.startsAt = agenda.now + pause;
    lord.push('WANTED_UPDATE_PUSH', { ...times(lord), isEnd: true });
    agenda.after(pause, () => begin(lord));
  });
}

/**
 * Men whom the lord's six best are sure to beat, as the formation counts it, or else the weakest one: who is too strong would
 * stay, and keep others away.
 */
function suitedMen(lord: Lord, type: Type) {
  const { tables } = lord;
  const ofType = tables.rows('wanted_npc').filter((row) => row.type === type);
  // Who is a captive or has fallen can't march.
  const able = allHeroes(lord).filter(({ c, d }) => !(c || d));
  const scores = able.map((hero) => sheetOf(lord, hero).score);
  const best = scores.sort((a, b) => b - a).slice(0, 6);
  const strength = best.reduce((sum, score) => sum + score, 0);
  const suited = ofType.filter(({ group }) => {
    const power = powerOfHeroes(tables, monsterArmy(tables, group));
    return matchOf(tables.rows('fight_scoreregion'), strength, power) === 'stronger';
  });
  return suited.length > 0 ? suited : ofType.slice(0, 1);
}

/** Brings as many men as are missing, and later again. */
function bringMen(lord: Lord, type: Type): void {
  const { men, freshAt, endsAt } = lord.of(bounty);
  const { agenda } = worldOf(lord);
  const free = hideouts[type].slice(atLarge(lord, type));
  const rows = free.length > 0 ? suitedMen(lord, type) : [];
  for (const offset of free) {
    const row = rows[Math.floor(lord.realm.chance() * rows.length)];
    const place = putNear(lord, offset, { dot: { t: ViewDotType.imperialCourt, tid: row.id }, size: 1 });
    const troops = troopsOfGroup(lord.tables, row.group);
    const { x, y } = place.dot;
    men.set(place, { id: lord.realm.newId(), rTid: row.id, x, y, trp: troops, ztrp: troops });
  }
  const next = agenda.now + fresh[type];
  const areLast = next >= endsAt;
  freshAt[type] = areLast ? 0 : next;
  if (areLast) return;
  agenda.after(fresh[type], () => {
    bringMen(lord, type);
    lord.push('WANTED_UPDATE_PUSH', { ...times(lord), dots: [...men.values()] });
  });
}

export const bountyErrands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.imperialCourt]: huntOf({
    target: ViewDotType.imperialCourt,
    table: 'wanted_npc',
    check(lord) {
      if (lord.of(bounty).caught >= settingOf(lord, 'wanted_init', 'killLimit')) refuse(Reason.noTriesLeft);
    },
    won({ lord, target, spoils }, _victories, loot) {
      const state = lord.of(bounty);
      const type = lord.tables.number('wanted_npc', target.dot.tid ?? 0, 'type') as Type;
      const man = state.men.get(target);
      if (noteVictory(lord, target.dot.tid ?? 0)) loot('firstreward');
      else spoils.push(...finds(lord, 'wanted_npc', target));
      tellVictories(lord);
      removePlace(lord, target);
      state.caught += 1;
      for (const bag of [state.thisWeek, state.ever]) {
        bag.kills[type] += 1;
        bag.points += worth[type];
      }
      if (man) state.men.set(target, { ...man, trp: 0 });
      lord.push('WANTED_UPDATE_PUSH', { kn: state.caught, ...times(lord), dots: man ? [{ ...man, trp: 0 }] : [] });
    },
  }),
};
