import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { HeroLimitBuyActBody } from '#modules/activity/heroLimitBuy/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type EventModule, eventModule, isRunning } from './events.ts';
import { isProductOf } from './stages.ts';

/** Until when each pack is on offer, in seconds, by `taskid`. */
type Packs = Map<number, number>;

interface Stall {
  packs?: Packs;
}

const hour = 3600;
/** Packs of a lord of long standing, with the hours for which each is on offer. */
const first = {
  coins: [
    [105, 5],
    [109, 20],
    [103, 30],
  ],
  money: [
    [201, 8],
    [207, 26],
  ],
} as const;

/** The lord's packs. They are laid out when he first looks at them, once he has been here for a while. */
function packsOf(lord: Lord, event: EventModule<Stall>): Packs {
  const stall = lord.of(event);
  if (!stall.packs && lord.isOfLongStanding && isRunning(lord, event)) {
    const packs = event === heroPacks ? first.coins : first.money;
    stall.packs = new Map(packs.map(([taskid, hours]) => [taskid, lord.now + hours * hour]));
  }
  return stall.packs ?? new Map();
}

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
    return [];
  },
  isSoldOut(lord, product) {
    const row = packFor(lord, product);
    return !!row && !packsOf(lord, heroPacksForMoney).has(row.taskid);
  },
});
