/*
 * Lets a lord draw prizes from three recruit pools, each an event of its own. The first two are
 * built by one factory and differ only in their pool, request name and id; the third also counts
 * draws towards a promised hero. A request first takes the free draw or the price, then rolls,
 * then grants the prizes and answers with them. The per-run state holds the free draws of the day
 * and a draw counter. Each new day clears the free draws and leaves the counter alone.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TimeLimitRecBody } from '#modules/activity/timeLimitRec/messages.ts';
import { RecruitPool } from '#modules/hero/recruit/RecruitConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { roll } from '../hero/tavern.ts';
import { answer, type EventModule, eventModule, isRunning } from './events.ts';
import { amountsOf } from './stages.ts';

/** Price of one draw, and of ten. */
const cost: Reward[] = [
  { k: Resources.coin, v: 150 },
  { k: Resources.coin, v: 1350 },
];
/**
 * Comes on top of the rolled prize, once for each draw.
 */
const bonus: Reward = { k: Items.heroBook2, v: 1 };
const freeADay = 1;
/** Free draws that he has had today. None is left when the guest has gone, or the event's dot would stay. */
const hadFree = (lord: Lord, event: EventModule<Visit>): number =>
  isRunning(lord, event) ? lord.of(event).free : freeADay;

/**
 * Type 1 is a single draw and type 2 is ten. Any other type is refused here, before something is
 * paid or rolled.
 */
const timesOf = (kind: number): number => ({ 1: 1, 2: 10 })[kind] ?? refuse(Reason.unknown);

/**
 * The goal counts prizes, not requests, so a ten-draw adds 10 to 'recruit'.
 */
function recruit(lord: Lord, prizes: readonly Reward[]): Reward[] {
  lord.did('recruit', prizes.length);
  return lord.gain(amountsOf(prizes));
}

interface Visit {
  /** Free draws that he has had today, and all draws. */
  free: number;
  /**
   * Only the third event raises it; in the first two it stays 0.
   */
  draws: number;
}
const state = (): Visit => ({ free: 0, draws: 0 });

/** The first two, which differ only in their guests. */
const visit = (id: number, name: 'LIMIT_STORE_REQ' | 'LIMIT_STORE2_REQ', pool: number): EventModule<Visit> => {
  // The functions below use `module` before it has its value. That works because they run on later
  // calls, so eventModule must not call them while it builds.
  const module: EventModule<Visit> = eventModule({
    event: {
      id,
      conf: (): TimeLimitRecBody => ({ cost, drop: [bonus], freeCount: freeADay }),
      live: (lord): TimeLimitRecBody => ({ count: hadFree(lord, module) }),
    },
    state,
    requests: handlers({
      [name](lord: Lord, { type }: { type: number }) {
        const times = timesOf(type);
        const visited = lord.of(module);
        // Only a single draw can be free. A ten-draw is paid in full even when the free one is
        // still unused.
        if (times === 1 && visited.free < freeADay) visited.free += 1;
        else lord.pay([[Resources.coin, cost[type - 1]?.v ?? 0]]);
        // Price and free draw are settled by now, so a lord who is refused for lack of coins gets
        // no roll.
        const reward = recruit(lord, roll(lord, pool, times));
        // One bonus for each draw: a ten-draw gains ten times and joins the results into one list.
        const drop = Array.from({ length: times }, () => lord.gain([[bonus.k, bonus.v]])).flat();
        return answer(lord, module, { reward, drop });
      },
    }),
    newDay: (lord) => assign(lord.of(module), { free: 0 }),
  });
  return module;
};

export const timeLimitRec = visit(ActivityIds.TIMELIMIT_RECRUIT, 'LIMIT_STORE_REQ', RecruitPool.event1);
export const timeLimitRec2 = visit(ActivityIds.TIMELIMIT_RECRUIT2, 'LIMIT_STORE2_REQ', RecruitPool.event2);

/** Draws that earlier runs have left towards the third event's hero. */
const earlierDraws: GameModule<{ count: number }> = { state: () => ({ count: 0 }) };

/**
 * Row 1 holds the price, the hero and the draw at which the hero comes.
 */
const version = (lord: Lord) => lord.tables.row('activity_newdraw', 1) ?? refuse(Reason.unknown);

/** The recruit event whose hero comes with a certain draw at the latest. */
export const timeLimitRec3: EventModule<Visit> = eventModule({
  event: {
    id: ActivityIds.TIMELIMIT_RECRUIT3,
    live: (lord): TimeLimitRecBody => ({
      count: lord.of(timeLimitRec3).draws,
      freeCount: hadFree(lord, timeLimitRec3),
    }),
  },
  // A new run takes over the count that the last one left, and so the promise lasts across runs.
  state: (lord) => ({ free: 0, draws: lord.of(earlierDraws).count }),
  requests: handlers({
    NEWDRAW_REQ(lord, { isTen }) {
      const { cost: prices, hero, herotime } = version(lord);
      const visited = lord.of(timeLimitRec3);
      // The first pair is the price of one draw, the second that of ten.
      const [one, ten] = pairs(prices);
      if (!isTen && visited.free < freeADay) visited.free += 1;
      else lord.pay([(isTen ? ten : one) ?? refuse(Reason.unknown)]);
      // The counter rises prize by prize, so the hero can replace one in the middle of a ten. With
      // a herotime of 60 and 55 draws so far, the fifth prize is the hero. The test is for
      // equality, so later draws of the same run do not bring him again.
      const prizes = roll(lord, RecruitPool.event3, isTen ? 10 : 1).map((prize) => {
        visited.draws += 1;
        return visited.draws === herotime ? { k: Number.parseInt(hero, 10), v: 1 } : prize;
      });
      // Once the hero has come, the next run counts from 0.
      lord.of(earlierDraws).count = visited.draws < herotime ? visited.draws : 0;
      const extra = lord.tables.rows('activity_base').find(({ id }) => id === ActivityIds.TIMELIMIT_RECRUIT3);
      const drop = prizes.flatMap(() => lord.open(Number(extra?.otherparam)));
      return answer(lord, timeLimitRec3, { ob: recruit(lord, prizes), drop });
    },
  }),
  newDay: (lord) => assign(lord.of(timeLimitRec3), { free: 0 }),
});
