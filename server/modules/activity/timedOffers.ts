/*
 * Offers a lord a pack at a reduced price for two hours. `make` opens the offer in his state and
 * pushes it to his client; `buy` checks that state, takes the price and gives the goods. Both
 * events share these functions and differ in pack, request and the flag in the push. An offer must
 * have been made before it can be bought.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { OfferedPack, TimedOfferBody } from '#modules/activity/offers/TimedOfferVo.ts';
import type { SupplyActBody } from '#modules/activity/supplyAct/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule } from './events.ts';

interface Offer {
  /** In seconds; 0 before the offer is made. */
  until: number;
  /**
   * Set by `buy` and cleared by `make`, so a renewed offer can be bought again.
   */
  isBought: boolean;
}

/** How long an offer stands, in seconds. */
const stands = 2 * 3600;
/** Seconds in the game after which the supplies show themselves. */
const delay = 20;

/**
 * The delay travels inside the pack; the two hours in `make` run from the push, so those 20
 * seconds are part of them.
 */
export const supplies: OfferedPack = {
  taskId: 1,
  disPrice: [{ k: Resources.coin, v: 417 }],
  orgPrice: [{ k: Resources.coin, v: 834 }],
  discount: 5,
  reward: [
    { k: Items.resourceChoice, v: 10 },
    { k: Items.stamina50, v: 2 },
    { k: speedUp('build', 60), v: 8 },
  ],
  delay,
};
/**
 * The discount is the share still paid, in tenths: 30 of 75 gold is 0.4, hence 4. Change it
 * together with the prices.
 */
export const tactics: OfferedPack = {
  taskId: 1,
  disPrice: [{ k: Resources.gold, v: 30 }],
  orgPrice: [{ k: Resources.gold, v: 75 }],
  discount: 4,
  reward: [
    { k: Items.skillManual, v: 20 },
    { k: Items.secretManual, v: 5 },
    { k: Items.heroBook3, v: 6 },
    { k: Items.promotionSeal, v: 10 },
  ],
};

/**
 * Empty before an offer is made. Made at 1000, it ends at 8200: at 3000 `cd` is 5200, and from
 * 8200 on it stays 0 while the pack is still sent.
 */
const bodyOf = ({ until }: Offer, pack: OfferedPack, now: number): TimedOfferBody =>
  until > 0 ? { conf: pack, cd: Math.max(0, until - now) } : {};

function buy(lord: Lord, event: EventModule<Offer>, pack: OfferedPack, id: number): TimedOfferBody {
  const offer = lord.of(event);
  if (id !== pack.taskId) refuse(Reason.unknown);
  // An offer that was never made has `until` 0 and is refused here too.
  if (offer.until <= lord.now) refuse(Reason.tooLate);
  if (offer.isBought) refuse(Reason.soldOut);
  // Paying comes before the mark and the goods, so if it throws, the offer is still open.
  lord.pay(pack.disPrice.map(({ k, v }) => [k, v]));
  offer.isBought = true;
  return answer(lord, event, { ob: lord.gain(pack.reward.map(({ k, v }) => [k, v])) });
}

/** The lord gets the offer, anew if he has had it. */
function make(lord: Lord, event: EventModule<Offer>, pack: OfferedPack, more: SupplyActBody): () => boolean {
  // The function returned below reads this object later, so it has to be the state that `buy`
  // changes.
  const offer = assign(lord.of(event), { until: lord.now + stands, isBought: false });
  const { id } = event.event;
  // Later spreads win over earlier keys, so `more` and the answer can replace what stands above
  // them.
  const news: MessageBody<'ACTIVITY_EFFECT_PUSH'> & SupplyActBody = {
    id,
    isBought: false,
    ...bodyOf(offer, pack, lord.now),
    ...more,
    ...answer(lord, event, {}),
  };
  lord.push('ACTIVITY_EFFECT_PUSH', news);
  return () => offer.isBought;
}

/**
 * A function, so that lords and events don't share one object.
 */
const state = (): Offer => ({ until: 0, isBought: false });

export const supplyAct: EventModule<Offer> = eventModule({
  event: {
    id: ActivityIds.SUPPLY,
    isPermanent: true,
    // Built at each call, because the remaining time depends on the present moment.
    conf: (lord) => bodyOf(lord.of(supplyAct), supplies, lord.now),
    live: (lord): SupplyActBody => ({ isBought: lord.of(supplyAct).isBought }),
  },
  state,
  requests: handlers({ SUPPLY_REQ: (lord, { id }) => buy(lord, supplyAct, supplies, id) }),
});

export const tacticsAct: EventModule<Offer> = eventModule({
  event: {
    id: ActivityIds.TACTICS,
    isPermanent: true,
    conf: (lord) => bodyOf(lord.of(tacticsAct), tactics, lord.now),
    live: (lord): TimedOfferBody => ({ isBought: lord.of(tacticsAct).isBought }),
  },
  state,
  requests: handlers({ TACTICS_REQ: (lord, { id }) => buy(lord, tacticsAct, tactics, id) }),
});

export const timedOffers = {
  tactics: (lord: Lord) => make(lord, tacticsAct, tactics, { isFirstActive: true }),
  /** The offer of supplies shows itself a little later. */
  supplies: (lord: Lord) => make(lord, supplyAct, supplies, { isOnlineActive: true }),
} as const;
