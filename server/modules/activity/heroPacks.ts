import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { HeroLimitBuyActBody } from '#modules/activity/heroLimitBuy/messages.ts';
import type { Row } from '#resource/tables/load.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type EventModule, eventModule } from './events.ts';
import { sells } from './stages.ts';

/** Until when each pack is on offer, in seconds, by `taskid`. */
type Packs = Map<number, number>;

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

const state = (packs: readonly (readonly [number, number])[]) => (lord: Lord) =>
  new Map(lord.situation === 'new' ? [] : packs.map(([taskid, hours]) => [taskid, lord.now + hours * hour]));

const openOf = (packs: Packs, now: number) =>
  [...packs].filter(([, until]) => until > now).map(([k, until]) => ({ k, v: until - now }));

export const heroPacks: EventModule<Packs> = eventModule({
  event: {
    id: ActivityIds.HEROLIMITBUY_ACT,
    conf: (lord) => ({ open: openOf(lord.of(heroPacks), lord.now) }),
  },
  state: state(first.coins),
  requests: {
    FRAGMENTACT_BUY_REQ(lord, { taskId }) {
      const packs = lord.of(heroPacks);
      const until = packs.get(taskId) ?? refuse(Reason.soldOut);
      if (until <= lord.now) refuse(Reason.tooLate);
      const row = lord.tables.row('activity_fragment', taskId) ?? refuse(Reason.unknown);
      lord.pay([[Number(row.type), Number(row.nowprice)]]);
      packs.delete(taskId);
      return { ob: lord.gain(String(row.reward)) };
    },
  },
});

const packFor = (lord: Lord, product: Row) =>
  lord.tables.rows('activity_payfragment').find(({ pid }) => sells(pid, product));

export const heroPacksForMoney: EventModule<Packs> = eventModule({
  event: {
    id: ActivityIds.PAYFRAMENT,
    conf: (lord) => ({ open: openOf(lord.of(heroPacksForMoney), lord.now) }),
  },
  state: state(first.money),
  bought(lord, product) {
    const row = packFor(lord, product);
    if (!row) return [];
    const packs = lord.of(heroPacksForMoney);
    packs.delete(Number(row.taskid));
    const ob = lord.gain(String(row.reward));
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
    return !!row && !lord.of(heroPacksForMoney).has(Number(row.taskid));
  },
});
