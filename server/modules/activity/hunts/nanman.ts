/*
 * Runs an event of rebel hosts and a king who are beaten by rallies, with goals, a shop and
 * rewards for places. A lord's Tribesman record collects kills, bosses and points from the
 * errands, and the requests and the client's page read it. Kings follow one another: when one
 * leaves or falls, mourn sets a timer, and the next comes if the event is still running. The end
 * of the event fixes both places in the record, which opens the claim for the lord's own, while
 * the alliance's reward goes out by letter.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { NanmanBody } from '#modules/activity/nanman/messages.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { placeIn } from '../../chat/rank.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import { byLevel, countRebels } from '../../world/armies/hunt.ts';
import { stormOf } from '../../world/armies/rally.ts';
import type { Place } from '../../world/land/Place.ts';
import { removePlace } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { claimPlace, rankIn, tiersIn } from '../contests.ts';
import { answer, type EventModule, eventModule, isRunning } from '../events.ts';
import {
  chiefErrand,
  claimGoal,
  countKills,
  goalsIn,
  type Hunter,
  LetterFor,
  layRebels,
  newBoss,
  newHunter,
  sendPrize,
} from './hunting.ts';
import { keepPrey, putNear, rowFor } from './prey.ts';

interface Tribesman extends Hunter {
  /**
   * Purchases so far by shop row; a row that is absent counts as 0.
   */
  readonly bought: Record<number, number>;
  /** Once the event is over: his place and that of his alliance. */
  places?: readonly [own: number, alliance: number];
  /** Whether he has claimed the reward for his own. */
  hasPrize: boolean;
}

/** Seconds until the next king comes. */
const mourning = 60;

export const nanman: EventModule<Tribesman> = eventModule({
  event: {
    id: ActivityIds.NANMAN_ACT,
    needs: SystemId.alliance,
    fromLevel: 10,
    remains: () => true,
    announced: 86_400,
    claims: (lord) => ({
      TRIBES_MISSION_FINISH_REQ: goalsIn(lord, 'tribes_mission').map((tid) => ({ tid })),
      TRIBES_GET_RANK_REQ: [{}],
    }),
    // The shop stands there as long as the page.
    whenOver: ['TRIBES_SHOP_BUY_REQ'],
    conf: (lord): NanmanBody => ({ shop: lord.tables.rows('tribes_shop').map(({ id }) => id) }),
    // Before the end places is undefined, so spreading ranks adds no fields. Afterwards pt goes
    // from 0 to 1 once the lord has claimed.
    live(lord): NanmanBody {
      const { kills, claimed, bosses, bought, places, hasPrize } = lord.of(nanman);
      const buy = Object.entries(bought).map(([k, v]) => ({ k: Number(k), v }));
      const ranks = places && { r: places[0], lr: places[1], pt: Number(hasPrize), lt: 1 };
      return { skn: kills, award: claimed, kbs: bosses, buy, ...ranks };
    },
    // Both places are stored here because TRIBES_GET_RANK_REQ pays by the stored place, and their
    // presence is also its sign that the event is over.
    ended(lord) {
      const { NanmanPersonRank, NanmanLeagueRank } = RankIds;
      lord.of(nanman).places = [placeIn(lord, NanmanPersonRank), placeIn(lord, NanmanLeagueRank)];
      const rewards = lord.tables.text('tribes_init', 'pointRankAwards', 'value');
      sendPrize(lord, nanman, NanmanLeagueRank, rewards, LetterFor.alliances);
    },
  },
  // Builds a new bought object on each call, so that lords do not share their purchases.
  state: () => ({ ...newHunter(), bought: {}, hasPrize: false }),

  settle(lord) {
    const { nm_rebel, nanman: king } = ViewDotType;
    keepPrey(lord, nanman, [nm_rebel, king], () => {
      const hosts = [
        [8, -3],
        [9, 1],
        [9, -7],
      ] as const;
      // Hosts cover two tiles a side, unlike the default size of 1.
      layRebels(lord, nm_rebel, 'tribes_npc', hosts, 2);
      kingComes(lord);
    });
  },

  requests: handlers({
    TRIBES_MISSION_FINISH_REQ(lord, { tid }) {
      return answer(lord, nanman, { ob: claimGoal(lord, lord.of(nanman), 'tribes_mission', tid) });
    },

    TRIBES_SHOP_BUY_REQ(lord, { tid }) {
      const row = lord.tables.row('tribes_shop', tid) ?? refuse(Reason.unknown);
      const { bought } = lord.of(nanman);
      const times = bought[tid] ?? 0;
      // With a limit of 2, purchases at counts 0 and 1 go through and the third is refused. The
      // count rises after the payment, so one that fails uses up no purchase.
      if (times >= row.limittime) refuse(Reason.soldOut);
      lord.pay(row.cost);
      bought[tid] = times + 1;
      return answer(lord, nanman, { ob: lord.gain(row.shopnum) });
    },

    TRIBES_GET_RANK_REQ(lord) {
      const state = lord.of(nanman);
      const [place] = state.places ?? refuse(Reason.tooEarly);
      if (state.hasPrize) refuse(Reason.alreadyClaimed);
      // The prize is marked as claimed after this call, so if it throws, the lord can still claim.
      const ob = claimPlace(lord, tiersIn(lord.tables.text('tribes_init', 'persRankAwards', 'value')), place);
      state.hasPrize = true;
      return answer(lord, nanman, { ob });
    },
    /** The alliance's reward has come by letter when the event ended. */
    TRIBES_LEAGUE_RANK_REQ: () => refuse(Reason.alreadyClaimed),
  }),
});
rankIn(nanman, RankIds.NanmanPersonRank, (lord) => lord.of(nanman).points);
rankIn(nanman, RankIds.NanmanLeagueRank, (lord) => lord.of(nanman).points);

/**
 * Each king is chosen by the lord's level at the time he comes, so a successor can be of another
 * row than the one before.
 */
function kingComes(lord: Lord): void {
  const row = rowFor(lord, 'tribes_boss', lord.record.lv);
  const king: Place = putNear(lord, [6, -6], {
    ...newBoss(lord, nanman, ViewDotType.nanman, 'tribes_boss', row),
    // Runs when his time is up. The place has to go first, and the successor follows after the 60
    // seconds.
    left() {
      removePlace(lord, king);
      mourn(lord);
    },
  });
}

/**
 * Whether the event runs is asked when the timer fires, not when it is set. A king who leaves at
 * the very end of the event therefore has no successor.
 */
function mourn(lord: Lord): void {
  worldOf(lord).agenda.after(mourning, () => {
    if (isRunning(lord, nanman)) kingComes(lord);
  });
}

export const nanmanErrands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.nm_rebel]: stormOf(ViewDotType.nm_rebel, 'tribes_npc', {
    check: byLevel('tribes_npc'),
    // A won rally counts as one kill, worth 10 points, and is also counted among the rebels of the
    // world.
    won(army, place) {
      countKills(army.lord.of(nanman), 1);
      countRebels(army, place, 'tribes_npc');
    },
  }),
  [WorldTaskType.nanman]: chiefErrand(ViewDotType.nanman, 'tribes', (lord) => lord.of(nanman), mourn),
};
