/*
 * Runs a hunt in which a lord beats rebel bands laid near his city and calls a boss to a tile by
 * giving up an item. One Hunter record per lord ties it together: the errands add kills, bosses
 * and points as marches win, the requests check the record before they act, and the ranking reads
 * its points. A called boss lives as a place on the lord's map, and after a short delay an ally
 * calls a rally against him. When the event ends, the alliance's place in the ranking decides the
 * letter that is sent.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { DongZhuoBody } from '#modules/activity/dongZhuo/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { handlers } from '../../../core/handlers.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { wars } from '../../league/rallies/calling.ts';
import { openRallies } from '../../league/rallies/joinRally.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import type { Place } from '../../world/land/Place.ts';
import { soonestRally } from '../../world/March.ts';
import { addPlace, removePlace } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { rankIn } from '../contests.ts';
import { answer, type EventModule, eventModule, spanOf } from '../events.ts';
import {
  checkBosses,
  chiefErrand,
  claimGoal,
  goalsIn,
  type Hunter,
  LetterFor,
  layRebels,
  newBoss,
  newHunter,
  rebelErrand,
  sendPrize,
} from './hunting.ts';
import { keepPrey } from './prey.ts';

/** Row of the boss by what calls him. */
const summons: Readonly<Record<number, number | undefined>> = { [Items.dongZhuoWine]: 1, [Items.dongZhuoBanquet]: 2 };

/** Seconds until an ally calls a rally against him. */
const answered = 15;

export const dongZhuo: EventModule<Hunter> = eventModule({
  event: {
    id: ActivityIds.DONGZHUO,
    needs: SystemId.alliance,
    remains: () => true,
    announced: 86_400,
    // Offers one claim request for each row of the goal table, reached or not; claimGoal refuses
    // those whose kill count is still too low.
    claims: (lord) => ({ DONGZHUO_KILL_REWARD_REQ: goalsIn(lord, 'dongzhuo_mission').map((id) => ({ id })) }),
    live(lord): DongZhuoBody {
      const { kills, claimed, bosses } = lord.of(dongZhuo);
      return { killCount: kills, ids: claimed, kbn: bosses, mn: openRallies(lord, WorldTaskType.dongzhuo) };
    },
    ended(lord) {
      const rewards = lord.tables.text('dongzhuo_init', 'pointRankAwards', 'value');
      sendPrize(lord, dongZhuo, RankIds.DongZhuo, rewards, LetterFor.alliances);
    },
  },
  state: newHunter,

  // The third offset gets the stronger band: layRebels adds floor(index / 2) to the suited row, so
  // the three bands get +0, +0 and +1, capped at the strongest row.
  settle(lord) {
    const { dz_rebel, dongzhou } = ViewDotType;
    keepPrey(lord, dongZhuo, [dz_rebel, dongzhou], () =>
      layRebels(lord, dz_rebel, 'dongzhuo_npc', [
        [-6, 1],
        [-7, -3],
        [-9, 0],
      ]),
    );
  },

  requests: handlers({
    // Every refusal here comes before the payment, so a call that is turned down costs no item.
    DONGZHUO_CALL_REQ(lord, { itemID, x, y }) {
      const { land, alliance, agenda } = worldOf(lord);
      const tid = summons[itemID] ?? refuse(Reason.unknown);
      if (!alliance) refuse(Reason.noAlliance);
      const { bosses } = lord.of(dongZhuo);
      // Bosses still standing count towards the limit as well. With 9 beaten and 1 on the map the
      // sum is 10, so a limit of 10 refuses another call.
      const called = [...land.places].filter(({ dot }) => dot.t === ViewDotType.dongzhou).length;
      // He could not fight one more, once he has beaten those whom he has called.
      checkBosses(lord, 'dongzhuo', { bosses: bosses + called });
      if (!land.terrain.grid.isTile(x, y)) refuse(Reason.unknown);
      land.settle({ x, y }, 2);
      // He covers four tiles, the chosen one among them.
      const starts = [0, 1].flatMap((rows) => [0, 1].map((columns) => ({ x: x + rows, y: y + columns })));
      // Candidates are tried in the order (x, y), (x, y+1), (x+1, y), (x+1, y+1), and the first
      // free one wins. The call fails only if none of the four has room.
      const start = starts.find((each) => land.isFree(each, 2)) ?? refuse(Reason.placeTaken);
      // No rally could reach him before he leaves.
      if (agenda.now + soonestRally(lord, start) >= spanOf(lord, dongZhuo).end) refuse(Reason.tooLate);
      lord.pay([[itemID, 1]]);
      // newBoss knows nothing of coordinates, so its dot is taken out and joined with the tile
      // found above. The closure in left may name boss because it runs after the constant is set.
      const { dot, ...foe } = newBoss(lord, dongZhuo, ViewDotType.dongzhou, 'dongzhuo_boss', tid);
      const boss: Place = { ...foe, dot: { ...dot, ...start }, left: () => removePlace(lord, boss) };
      addPlace(lord, boss);
      agenda.after(answered, () => {
        // He may be gone by the time the delay is over, so the rally is called only if this same
        // object is still on the map.
        if (land.places.has(boss)) wars.rally(lord, boss, WorldTaskType.dongzhuo);
      });
    },

    DONGZHUO_KILL_REWARD_REQ(lord, { id }) {
      const reward = claimGoal(lord, lord.of(dongZhuo), 'dongzhuo_mission', id);
      return answer(lord, dongZhuo, { reward });
    },
  }),
});
rankIn(dongZhuo, RankIds.DongZhuo, (lord) => lord.of(dongZhuo).points);

/**
 * Both errands look up the Hunter record when they need it, so what a march wins lands in the same
 * counters that the requests and the ranking read.
 */
export const dongZhuoErrands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.dz_rebel]: rebelErrand(ViewDotType.dz_rebel, 'dongzhuo_npc', (lord) => lord.of(dongZhuo)),
  [WorldTaskType.dongzhuo]: chiefErrand(ViewDotType.dongzhou, 'dongzhuo', (lord) => lord.of(dongZhuo)),
};
