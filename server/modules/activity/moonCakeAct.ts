import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { CakeGift, MoonCakeActBody } from '#modules/activity/moonCake/messages.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { addresseeOf, contactOf, post } from '../chat/board.ts';
import { type Person, perRealm, personOf } from '../chat/people.ts';
import { social } from '../chat/social.ts';
import { answer, type EventModule, eventModule, isRunning, tellNews } from './events.ts';
import { passTime } from './phases.ts';
import { amountsOf } from './stages.ts';

interface Bakery {
  /** By cake. */
  opened: Record<number, number>;
  sent: Record<number, number>;
  /** Gifts to the lord, and by him. */
  received: CakeGift[];
  given: CakeGift[];
}

const { flour, lotus, honey, egg, riceCake, jadeCake, peachCake, goldenCake } = Festival;

const cakes: Readonly<Record<string, { parts: Reward[]; opens: number }>> = Object.fromEntries(
  (
    [
      [riceCake, 40, [flour, 2], [lotus, 1]],
      [jadeCake, 20, [flour, 2], [lotus, 2], [egg, 1]],
      [peachCake, 10, [flour, 3], [honey, 2], [egg, 1]],
      [goldenCake, 5, [flour, 4], [lotus, 3], [honey, 3], [egg, 2]],
    ] as const
  ).map(([cake, opens, ...parts]) => [cake, { opens, parts: parts.map(([k, v]) => ({ k, v })) }]),
);
const shop: Readonly<Record<string, Reward>> = {
  [flour]: { k: Resources.coin, v: 10 },
  [lotus]: { k: Resources.coin, v: 15 },
  [honey]: { k: Resources.coin, v: 25 },
  [egg]: { k: Resources.gold, v: 5 },
};
/** Cakes of each kind that a lord can give away in one festival. */
const mostSent = 10;
/** Milliseconds after which a friend who is made up takes a gift. */
const takes = 5000;
/** Milliseconds after which any friend thanks for it. */
const returns = 9000;

const lastGift = perRealm(() => ({ id: 0 }));

const byCake = (gifts: readonly CakeGift[]): Record<string, CakeGift[]> =>
  Object.fromEntries(
    [...new Set(gifts.map(({ cakeId }) => cakeId))].map((cake) => [
      cake,
      gifts.filter(({ cakeId }) => cakeId === cake),
    ]),
  );

/** The friend has the gift in his record before the message comes that shows it. */
function deliver(realm: Realm, from: Person, to: Person, gift: CakeGift): void {
  for (const { lord } of [from, to]) if (lord) tellNews(lord, moonCakeAct);
  const where = { c: ChatChannel.PRIVATE, a: to.id, rAct: contactOf(realm, to) };
  post(realm, from, { ...where, t: ChatMsgType.MoonCake, oti: gift.uuid });
}

/** Friends who are made up take their cakes. */
function take(lord: Lord, gift: CakeGift): void {
  const state = lord.of(moonCakeAct);
  state.given = state.given.map((each) => (each.uuid === gift.uuid ? { ...each, get: true } : each));
  tellNews(lord, moonCakeAct);
}

/** Every friend thanks with a cake. It costs him none of his own, and nobody thanks for it. */
function thank(lord: Lord, friend: Person): void {
  if (!isRunning(lord, moonCakeAct)) return;
  const thanks = { uuid: ++lastGift(lord.realm).id, cakeId: riceCake, num: 1, give: friend.id, get: false };
  lord.of(moonCakeAct).received.push(thanks);
  friend.lord?.of(moonCakeAct).given.push(thanks);
  deliver(lord.realm, friend, personOf(lord), thanks);
}

export const moonCakeAct: EventModule<Bakery> = eventModule({
  event: {
    id: ActivityIds.MOONCAKEACT,
    needs: SystemId.friends,
    finds: 240_021,
    // Cakes are only taken while it runs. Others come by letter.
    remains: () => false,
    claims: (lord) => ({ CAKE_RECEIVE_REQ: lord.of(moonCakeAct).received.map(({ uuid }) => ({ uid: uuid })) }),
    conf: (): MoonCakeActBody => ({
      shop,
      make: Object.fromEntries(Object.entries(cakes).map(([cake, { parts }]) => [cake, parts])),
      number: Object.fromEntries(Object.entries(cakes).map(([cake, { opens }]) => [cake, opens])),
    }),
    live(lord): MoonCakeActBody {
      const { opened: cot, sent, received, given } = lord.of(moonCakeAct);
      const left = (cake: string) => Math.min(lord.count(Number(cake)), mostSent - (sent[Number(cake)] ?? 0));
      const pc = Object.fromEntries(Object.keys(cakes).map((cake) => [cake, left(cake)]));
      return { pc, cot, rc: byCake(received), gc: byCake(given) };
    },
  },

  state: () => ({ opened: {}, sent: {}, received: [], given: [] }),

  goals: { mooncake: 'counted' },

  requests: handlers({
    CAKE_PURCHASE_REQ(lord, { i, n }) {
      const { k, v } = shop[i] ?? refuse(Reason.unknown);
      checkCount(n);
      lord.pay([[k, v]], n);
      return answer(lord, moonCakeAct, { ob: lord.gain([[Number(i), 1]], n) });
    },

    CAKE_MAKE_REQ(lord, { i }) {
      const { parts } = cakes[i] ?? refuse(Reason.unknown);
      lord.pay(amountsOf(parts));
      lord.gain([[Number(i), 1]]);
      lord.did('mooncake', 1, Number(i));
      return answer(lord, moonCakeAct, {});
    },

    CAKE_OPEN_REQ(lord, { i, n }) {
      const { opened } = lord.of(moonCakeAct);
      const { opens } = cakes[i] ?? refuse(Reason.unknown);
      checkCount(n);
      if ((opened[i] ?? 0) + n > opens) refuse(Reason.noTriesLeft);
      lord.pay([[i, n]]);
      opened[i] = (opened[i] ?? 0) + n;
      return answer(lord, moonCakeAct, { ob: lord.open(lord.tables.number('item_base', i, 'dropid'), n) });
    },

    CAKE_GIVE_REQ(lord, { r, i, n }) {
      const { sent, given } = lord.of(moonCakeAct);
      const cake = Number(i);
      if (!cakes[i] || !lord.of(social).friends.has(r)) refuse(Reason.unknown);
      checkCount(n);
      const friend = addresseeOf(lord, r);
      if (friend.lord) {
        // His festival may have begun since he was there last.
        passTime(friend.lord, moonCakeAct);
        // It may also be over already, or not open to him yet, and the cakes would be lost.
        if (!isRunning(friend.lord, moonCakeAct)) refuse(Reason.noFestivalThere);
      }
      if ((sent[cake] ?? 0) + n > mostSent) refuse(Reason.noTriesLeft);
      lord.pay([[cake, n]]);
      sent[cake] = (sent[cake] ?? 0) + n;
      const gift = { uuid: ++lastGift(lord.realm).id, cakeId: cake, num: n, give: lord.record.id, get: false };
      given.push(gift);
      friend.lord?.of(moonCakeAct).received.push(gift);
      lord.afterReply(() => deliver(lord.realm, personOf(lord), friend, gift));
      if (!friend.lord) lord.later(takes, () => take(lord, gift));
      // Not `lord.later`: he has earned it, whether or not he is still there.
      clock.after(returns, () => thank(lord, friend));
      return answer(lord, moonCakeAct, {});
    },

    CAKE_RECEIVE_REQ(lord, { uid }) {
      const state = lord.of(moonCakeAct);
      const gift = state.received.find(({ uuid }) => uuid === uid) ?? refuse(Reason.unknown);
      if (gift.get) refuse(Reason.alreadyClaimed);
      const taken = (each: CakeGift) => (each.uuid === uid ? { ...each, get: true } : each);
      state.received = state.received.map(taken);
      const giver = lord.realm.lords.get(gift.give);
      if (giver) {
        giver.of(moonCakeAct).given = giver.of(moonCakeAct).given.map(taken);
        tellNews(giver, moonCakeAct);
      }
      return answer(lord, moonCakeAct, { ob: lord.gain([[gift.cakeId, gift.num]]) });
    },
  }),
});
