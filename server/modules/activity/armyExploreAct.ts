/*
 * Lets the lord search ruins by free, single or tenfold draws, and ranks lords by the score of
 * what they find. Costs, drops, points and tiers come from one row of `activity_explore`. A draw
 * adds to `score`, which rankIn reads for the ranking. When the event ends the place there is
 * stored in the state, and the reward is claimed once, by that stored place.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { Expedition } from '#modules/activity/armyExplore/ArmyExploreActConst.ts';
import type { ArmyExploreActBody } from '#modules/activity/armyExplore/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { sample } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { placeIn } from '../chat/rank.ts';
import { checkOver, rankIn } from './contests.ts';
import { answer, type EventModule, eventModule, headStart } from './events.ts';
import { amountsOf, partsOf, rewardsOf } from './stages.ts';

interface Search {
  /** Free draws that he has had today. */
  free: number;
  score: number;
  /** Once the event is over. */
  place: number | undefined;
  hasTaken: boolean;
}

const ruins = Array.from({ length: 20 }, (_, at) => at + 1);

const row = (lord: Lord) => lord.tables.row('activity_explore', 1) ?? refuse(Reason.unknown);

/**
 * A tier starts with its places, up to the first comma. A lone number is both first and last, so
 * `1` gives [1, 1] and `4-10` gives [4, 10], both ends included. partsOf reads the rewards from
 * the same text.
 */
const tiers = (lord: Lord) =>
  row(lord)
    .reward.split('|')
    .map((tier) => {
      const [first = 0, last = first] = tier.split(',', 1)[0]?.split('-').map(Number) ?? [];
      return { k: [first, last] as const, v: partsOf(tier)[0]?.rewards ?? [] };
    });

export const armyExploreAct: EventModule<Search> = eventModule({
  event: {
    id: ActivityIds.ARMYEXPLORE_ACT,
    remains: () => true,
    claims: () => ({ EXPLOREACT_GETAWARD_REQ: [{}] }),
    conf(lord): ArmyExploreActBody {
      const { freeTime, singleCost, tenCost, drop, condition, rankshow, icon } = row(lord);
      const costs = { singleCost: rewardsOf(singleCost), tenCost: rewardsOf(tenCost), drop: rewardsOf(drop) };
      const numbers = { freeTime, condition, rankshow };
      return { conf: { ...numbers, ...costs, reward: tiers(lord), icon } };
    },
    live(lord): ArmyExploreActBody {
      const { free, score, hasTaken } = lord.of(armyExploreAct);
      return { free, itl: score, take: Number(hasTaken) };
    },
    // The claim reads this copy and not the ranking, so a score that changes later moves nobody's
    // reward.
    ended: (lord) => void assign(lord.of(armyExploreAct), { place: placeIn(lord, RankIds.ArmyExploreActRank) }),
  },

  state: (lord) => ({ free: 0, score: headStart(lord, armyExploreAct, 460, 460), place: undefined, hasTaken: false }),

  requests: handlers({
    EXPLOREACT_LOTTER_REQ(lord, { type }) {
      const search = lord.of(armyExploreAct);
      const { freeTime, singleCost, tenCost, drop, integral } = row(lord);
      const times = type === Expedition.ten ? 10 : 1;
      // Free draws are counted against `freeTime` and cost nothing. An unknown type is refused
      // before anything is drawn or scored, though `times` is already 1 for it.
      if (type === Expedition.free) {
        if (search.free >= freeTime) refuse(Reason.noTriesLeft);
        search.free += 1;
      } else if (type === Expedition.one || type === Expedition.ten) lord.pay(times > 1 ? tenCost : singleCost);
      else refuse(Reason.unknown);

      const show = sample(ruins, times, lord.realm.chance);
      const drops = new Map(pairs(drop));
      const ob = show.flatMap((ruin): Reward[] => lord.open(drops.get(ruin) ?? 0));
      const points = new Map(pairs(integral));
      // What the ruins gave counts, the books in `ob2` don't. Three of a thing worth 10 points add
      // 30; a thing missing from `integral` adds 0.
      search.score += ob.reduce((sum, { k, v }) => sum + (points.get(k) ?? 0) * v, 0);
      return answer(lord, armyExploreAct, { show, ob, ob2: lord.gain([[Items.heroBook1, times]]) });
    },

    EXPLOREACT_GETAWARD_REQ(lord) {
      const search = lord.of(armyExploreAct);
      const place = checkOver(search.place);
      const tier = tiers(lord).find(({ k: [first, last] }) => first <= place && place <= last);
      if (search.hasTaken) refuse(Reason.alreadyClaimed);
      if (!tier) return refuse(Reason.notReached);
      search.hasTaken = true;
      return answer(lord, armyExploreAct, { ob: lord.gain(amountsOf(tier.v)) });
    },
  }),

  // The score has to outlast the day, so only the free draws start again.
  newDay: (lord) => assign(lord.of(armyExploreAct), { free: 0 }),
});

/** A place takes a least score. */
rankIn(armyExploreAct, RankIds.ArmyExploreActRank, (lord) => {
  const { score } = lord.of(armyExploreAct);
  // Below `condition` the lord counts as 0: if it were 500, a score of 499 would give 0 and one of
  // 500 would give 500.
  return score >= row(lord).condition ? score : 0;
});
