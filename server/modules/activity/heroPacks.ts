/*
 * Offers packs of hero shards on two stalls, one paid with coins or gold and one with money. A
 * stall is laid out once, at the first look at it, with packs for heroes who still need pieces;
 * each pack gets its own end. Buying takes a pack off the stall's map, which is all that marks it
 * as sold. Both stalls share the memory of when a pack was last offered.
 */
import { sortedBy } from '#common/records/sortedBy.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { HeroLimitBuyActBody } from '#modules/activity/heroLimitBuy/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { needsPieces } from '../hero/raising.ts';
import { type EventModule, eventModule, isRunning } from './events.ts';
import { isProductOf } from './stages.ts';

/** Until when each pack is on offer, in seconds, by `taskid`. */
type Packs = Map<number, number>;

interface Stall {
  /**
   * Missing until the stall is laid out. An empty map is something else: it was laid out and
   * nothing is left, so nothing new is brought.
   */
  packs?: Packs;
}

const hour = 3600;
const { coin, gold } = Resources;

/** When each pack was offered last, in seconds. These five come first. */
const offered: GameModule<Map<number, number>> = {
  // -1 sorts before the 0 that `nextPacks` assumes for packs never offered, and both before any
  // real time.
  state: () => new Map([105, 109, 103, 201, 207].map((taskid) => [taskid, -1])),
};

/** A run's packs out of some rows, one for each of the times: those that have waited longest, of heroes who need shards. */
function nextPacks(
  lord: Lord,
  rows: readonly Pick<RowOf<'activity_payfragment'>, 'taskid' | 'hero'>[],
  ...times: number[]
): Packs {
  const last = lord.of(offered);
  const useful = rows.filter(({ hero }) => needsPieces(lord, hero));
  const next = sortedBy(useful, ({ taskid }) => last.get(taskid) ?? 0).slice(0, times.length);
  // Noted when a pack is laid out, bought or not, so that it goes to the back of the queue for the
  // next time.
  for (const { taskid } of next) last.set(taskid, lord.now);
  // The times go by position: at 1000, with 30 and 5 hours, the first pack ends at 109000 and the
  // second at 19000. With fewer useful packs than times, the last times are dropped.
  return new Map(next.map(({ taskid }, at) => [taskid, lord.now + (times[at] ?? 0) * hour]));
}

/**
 * Up to two packs for coins, for 30 and 5 hours, and one for gold, for 20 hours.
 */
function packsForResources(lord: Lord): Packs {
  const rowsFor = (kind: number) => lord.tables.rows('activity_fragment').filter(({ type }) => type === kind);
  return new Map([...nextPacks(lord, rowsFor(coin), 30, 5), ...nextPacks(lord, rowsFor(gold), 20)]);
}

/** The lord's packs. They are laid out when he first looks at them, once he has been here for a while. */
function packsOf(lord: Lord, event: EventModule<Stall>): Packs {
  const stall = lord.of(event);
  // While one of these conditions fails, the lord gets an empty map that isn't kept, so the next
  // look tries again. Once laid out, the stall stays as it is.
  if (!stall.packs && lord.isOfLongStanding && isRunning(lord, event)) {
    stall.packs =
      event === heroPacks ? packsForResources(lord) : nextPacks(lord, lord.tables.rows('activity_payfragment'), 8, 26);
  }
  return stall.packs ?? new Map();
}

/**
 * Tells the seconds left: an end at 19000 is 9000 at 10000. Packs past their end stay in the map
 * and are merely left out here.
 */
const openOf = (packs: Packs, now: number) =>
  [...packs].filter(([, until]) => until > now).map(([k, until]) => ({ k, v: until - now }));

export const heroPacks: EventModule<Stall> = eventModule({
  event: {
    id: ActivityIds.HEROLIMITBUY_ACT,
    conf: (lord): HeroLimitBuyActBody => ({ open: openOf(packsOf(lord, heroPacks), lord.now) }),
  },
  state: () => ({}),
  requests: handlers({
    FRAGMENTACT_BUY_REQ(lord, { taskId }) {
      const packs = packsOf(lord, heroPacks);
      const until = packs.get(taskId) ?? refuse(Reason.soldOut);
      if (until <= lord.now) refuse(Reason.tooLate);
      const row = lord.tables.row('activity_fragment', taskId) ?? refuse(Reason.unknown);
      // Paid before the pack is taken off, so that a refused payment leaves it on offer. `type` is
      // the resource that the price is in.
      lord.pay([[row.type, row.nowprice]]);
      packs.delete(taskId);
      return { ob: lord.gain(row.reward) };
    },
  }),
});

const packFor = (lord: Lord, product: RowOf<'recharge_base'>) =>
  lord.tables.rows('activity_payfragment').find(({ pid }) => isProductOf(pid, product));

export const heroPacksForMoney: EventModule<Stall> = eventModule({
  event: {
    id: ActivityIds.PAYFRAMENT,
    conf: (lord): HeroLimitBuyActBody => ({ open: openOf(packsOf(lord, heroPacksForMoney), lord.now) }),
  },
  state: () => ({}),
  // The end of the pack isn't checked: the money has been paid, so the reward is given even if
  // time ran out meanwhile.
  bought(lord, product) {
    const row = packFor(lord, product);
    if (!row) return [];
    const packs = packsOf(lord, heroPacksForMoney);
    packs.delete(row.taskid);
    const ob = lord.gain(row.reward);
    // After the news of the payment.
    lord.later(0, () => {
      const news: MessageBody<'ACTIVITY_EFFECT_PUSH'> & HeroLimitBuyActBody = {
        id: ActivityIds.PAYFRAMENT,
        open: openOf(packs, lord.now),
        ob,
      };
      lord.push('ACTIVITY_EFFECT_PUSH', news);
    });
    // The reward has been given above and is told by the push, so there is nothing to hand back to
    // the caller.
    return [];
  },
  // A pack that was never laid out for this lord counts as sold out, just like one he has bought.
  // Products that aren't packs are not this event's concern.
  isSoldOut(lord, product) {
    const row = packFor(lord, product);
    return !!row && !packsOf(lord, heroPacksForMoney).has(row.taskid);
  },
});
