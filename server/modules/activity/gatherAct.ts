/*
 * Runs a contest with five separate rankings, one for each gathered resource. Amounts come from
 * gatheredOf, which goals, rankings and the client's figures share. When the run ends, settled
 * freezes score and place per resource in end, and gatheredOf returns those scores from then on.
 * Goals can be claimed by what was gathered, whereas prizes for places need that stored end. Both
 * kinds of claim are remembered per resource.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { GatherActBody } from '#modules/activity/gatherAct/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { scoreByPower } from '../chat/crowd.ts';
import type { Person } from '../chat/people.ts';
import { pageOf, rankingOf } from '../chat/rank.ts';
import { checkOver, claimPlace, rankIn, type Standing, tiersOf } from './contests.ts';
import { answer, doneSince, type EventModule, eventModule, headStart } from './events.ts';
import { amountsOf, partsOf } from './stages.ts';

interface Contest {
  /** By resource. */
  claimed: Record<number, number[]>;
  hasPrize: number[];
  end: Record<number, Standing> | undefined;
}

const table = 'activity_gather';
/**
 * The order matters: the position divides the head start in gatheredOf and the citizens' scores in
 * gatheredBy. Wood counts in full, silver as a fifth.
 */
const resources: readonly number[] = [
  Resources.wood,
  Resources.stone,
  Resources.iron,
  Resources.grain,
  Resources.silver,
];
const pageSize = 20;

const byResource = <Value>(make: (resource: number) => Value): Record<number, Value> =>
  Object.fromEntries(resources.map((resource) => [resource, make(resource)]));

/** Wood was gathered first, silver hardly. */
const gatheredOf = (lord: Lord, resource: number): number =>
  lord.of(gatherAct).end?.[resource]?.score ??
  Math.round(headStart(lord, gatherAct, 1_200_000, 9_000_000) / (1 + resources.indexOf(resource))) +
    doneSince(lord, gatherAct, 'gathered', resource);

/**
 * The first two numbers of each part are the resource and the amount it asks for. A missing number
 * becomes 0.
 */
const goalsOf = (lord: Lord) =>
  partsOf(lord.tables.text(table, 1, 'stages')).map(({ numbers: [k = 0, v = 0], rewards }) => ({
    s: { k, v },
    items: rewards,
  }));

/** Each citizen leaves another resource to others, also whose id 7 divides: he would lead in all of them. */
function gatheredBy({ id, power }: Person, resource: number): number {
  // A citizen's score is divided by the resource's place, then cut by 1/14 to 6/14. For id 3 the
  // remainders from wood to silver are 3, 6, 2, 5 and 1, so he loses most on stone and least on
  // silver. An id that 7 divides uses the place instead of its remainder 0, which gives 1, 4, 2, 2
  // and 4.
  const place = 1 + resources.indexOf(resource);
  return Math.ceil((scoreByPower(power, RankIds.GatherRank) / place) * (1 - (((id % 7 || place) * place) % 7) / 14));
}

const ranking = (lord: Lord, resource: number) =>
  rankingOf(
    lord,
    RankIds.GatherRank,
    (player) => gatheredOf(player, resource),
    (_realm, person) => gatheredBy(person, resource),
  );
const placesOf = (lord: Lord) => byResource((resource) => ranking(lord, resource).me?.r ?? 0);

/**
 * The whole record is built before assign stores it as end, so a first settlement still reads the
 * running amounts for both score and place. A lord without a place gets 0.
 */
const settled = (lord: Lord) =>
  byResource((resource) => ({ score: gatheredOf(lord, resource), place: ranking(lord, resource).me?.r ?? 0 }));

/** Who gathers the most of each resource. */
export const gatherAct: EventModule<Contest> = eventModule({
  event: {
    id: ActivityIds.GATHER_ACT,
    needs: SystemId.world,
    remains: () => true,
    announced: 86_400,
    whenOver: ['GATHER_LOAD_RANK_REQ'],
    whenAnnounced: ['GATHER_LOAD_RANK_REQ'],
    claims: (lord) => ({
      GATHER_STAGE_REQ: goalsOf(lord).map(({ s }) => ({ type: s.k, num: s.v })),
      GATHER_RANK_REQ: resources.map((type) => ({ type })),
    }),
    conf: (lord): GatherActBody => ({
      stages: goalsOf(lord),
      ranks: tiersOf(lord, table),
      lim: lord.tables.number(table, 1, 'lim'),
    }),
    live(lord): GatherActBody {
      const { claimed, hasPrize, end } = lord.of(gatherAct);
      // While the contest runs, end is undefined and the body has no rank at all. Afterwards it
      // holds the stored places, not those of the current ranking.
      const rank = end && byResource((resource) => end[resource]?.place ?? 0);
      return {
        c: byResource((resource) => gatheredOf(lord, resource)),
        s: claimed,
        rob: hasPrize,
        ...(rank && { rank }),
      };
    },
    ended: (lord) => void assign(lord.of(gatherAct), { end: settled(lord) }),
  },

  state: () => ({ claimed: {}, hasPrize: [], end: undefined }),

  requests: handlers({
    GATHER_STAGE_REQ(lord, { type, num }) {
      const state = lord.of(gatherAct);
      // Resource and amount must both match a goal, so the same amount for another resource is
      // another claim. An unknown type is refused here, before it can become a key in claimed.
      const goal = goalsOf(lord).find(({ s }) => s.k === type && s.v === num) ?? refuse(Reason.unknown);
      const before = state.claimed[type] ?? [];
      if (before.includes(num)) refuse(Reason.alreadyClaimed);
      if (gatheredOf(lord, type) < num) refuse(Reason.notReached);
      state.claimed = { ...state.claimed, [type]: [...before, num] };
      return answer(lord, gatherAct, { ob: lord.gain(amountsOf(goal.items)) });
    },

    GATHER_RANK_REQ(lord, { type }) {
      const state = lord.of(gatherAct);
      const end = checkOver(state.end);
      if (state.hasPrize.includes(type)) refuse(Reason.alreadyClaimed);
      // The claim is noted only after claimPlace has returned. If that call throws, the lord can
      // still ask again for this resource.
      const ob = claimPlace(lord, tiersOf(lord, table), end[type]?.place);
      state.hasPrize = [...state.hasPrize, type];
      return answer(lord, gatherAct, { ob });
    },

    GATHER_LOAD_RANK_REQ(lord, { type, count }) {
      // Written as a negation so that NaN is refused as well, which a test for count < 0 would let
      // through. The list is asked for from page 1 each time, and grows with count: 0 gives a size
      // of 20, and 40 gives 60.
      if (!resources.includes(type) || !(count >= 0)) refuse(Reason.unknown);
      const { as: msgs = [] } = pageOf(ranking(lord, type), type, 1, count + pageSize);
      return answer(lord, gatherAct, { rank: placesOf(lord), r: { type, msgs } });
    },
  }),
});

// This registers wood alone under the rank's id. The event's own requests build a ranking for each
// resource through ranking.
rankIn(gatherAct, RankIds.GatherRank, (lord) => gatheredOf(lord, Resources.wood));
