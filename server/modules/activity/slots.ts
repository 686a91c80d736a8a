/*
 * Runs three slot machines that share one table of prizes and one way to play. The first is paid
 * for in coins and has a free play each day; the other two give plays for money topped up and for
 * gold. A request first settles its price or its turns, then `play` rolls and grants the prizes,
 * and the answer only reports them.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ConsumeSlotBody } from '#modules/activity/consumeSlot/messages.ts';
import type { RichSlotBody } from '#modules/activity/richSlot/messages.ts';
import type { SlotPrize, SlotTier } from '#modules/activity/slots/messages.ts';
import type { SuperSlotBody } from '#modules/activity/superSlot/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { byWeight } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf } from './stages.ts';
import { checkTimes, lastTurns, type Turns, turnsFor, turnsLeft, useTurns } from './turns.ts';

/** What each sign brings: one of them, two, and three. */
const signs: readonly (readonly [item: number, one: number, two: number, three: number])[] = [
  [Items.grainSmall, 2, 6, 20],
  [Items.heroBook1, 2, 5, 20],
  [Items.recruitToken, 1, 2, 8],
  [Items.goldenChest, 1, 2, 6],
];
/** Three equal signs are rare, and a dragon more so than a coin. */
const [chances, rarity] = [{ 1: 4, 2: 26, 3: 70 } as Readonly<Record<number, number>>, [8, 6, 3, 1]];

/**
 * Order 1 is three equal signs and order 3 a single one, so the amounts are read from the back.
 * `suit` writes the sign's number once for each sign shown: the first sign gives 111 in order 1,
 * and the second gives 22 in order 2.
 */
const tierOf = (order: number): SlotTier => ({
  order,
  rewards: signs.map(([k, ...amounts], at) => ({
    reward: { k, v: amounts[3 - order] ?? 1 },
    suit: Number(String(at + 1).repeat(4 - order)),
  })),
});
const slotVoList = [1, 2, 3].map(tierOf);
/**
 * What the machines have in common. `show` lists the items from the last sign back to the second.
 */
const conf = {
  slotVoList,
  show: signs
    .map(([item]) => item)
    .slice(1)
    .reverse(),
};

/**
 * Rolls and also grants. Callers must not gain the result again.
 */
function play(lord: Lord, times: number): SlotPrize[] {
  // The weight is the chance of the order times the rarity of the sign, over 12 prizes. All
  // weights add up to 100 * 18 = 1800: three golden chests have 4 * 1 = 4 of them, a single grain
  // 70 * 8 = 560.
  const prizes = slotVoList.flatMap(({ order, rewards }) =>
    rewards.map((prize, sign) => ({ prize, weight: (chances[order] ?? 0) * (rarity[sign] ?? 1) })),
  );
  // Each play rolls from the full table, so the same prize can come several times.
  const won = Array.from({ length: times }, () => byWeight(prizes, lord.realm.chance)?.prize ?? []).flat();
  lord.gain(amountsOf(won.map(({ reward }) => reward)));
  return won;
}

// ---- the reels that are paid for ----

const price = { singleCost: { k: Resources.coin, v: 40 }, tenCost: 0.9, freeCount: 1, dropId: 240_001 } as const;

export const superSlot: EventModule<{ had: number }> = eventModule({
  event: {
    id: ActivityIds.SUPERSLOT_ACT,
    conf: (): SuperSlotBody => ({ ...conf, ...price }),
    live: (lord): SuperSlotBody => ({ drawCount: lord.of(superSlot).had }),
  },

  state: () => ({ had: 0 }),

  requests: handlers({
    SUPERSLOT_REQ(lord, { type }) {
      // `type` is the number of plays itself, so it is checked before it is used for the price and
      // the rolls.
      checkTimes(type);
      const state = lord.of(superSlot);
      const { singleCost, tenCost, freeCount, dropId } = price;
      // Only a single play can be free. Ten cost 40 * 10 * 0.9 = 360 coins, whether or not the
      // free one is left.
      if (type === 1 && state.had < freeCount) state.had += 1;
      else lord.pay([[singleCost.k, type === 1 ? singleCost.v : singleCost.v * 10 * tenCost]]);
      return answer(lord, superSlot, { reward: play(lord, type), drop: lord.open(dropId, type) });
    },
  }),

  newDay: (lord) => assign(lord.of(superSlot), { had: 0 }),
});

// ---- those whose plays are earned ----

/** In cents. */
const topUp = 500;
/**
 * The same 500 cents stand here and in the request, so the plays that are shown and those that can
 * be used agree.
 */
const playsForTopUps = (lord: Lord): number => turnsLeft(lord, richSlot, 'topUp', topUp);

export const richSlot: EventModule<Turns> = eventModule({
  event: {
    id: ActivityIds.RICHSLOT_ACT,
    claims: (lord) => ({ RICHSLOT_REQ: lastTurns(playsForTopUps(lord)).map((type) => ({ type })) }),
    conf: (lord): RichSlotBody => ({ ...conf, singleCost: moneyFor(lord, topUp) }),
    live: (lord): RichSlotBody => ({ canDrawCount: playsForTopUps(lord) }),
  },
  state: (lord) => turnsFor(lord, richSlot),
  requests: handlers({
    RICHSLOT_REQ(lord, { type }) {
      // Turns are taken before the roll, so a request without enough of them wins nothing.
      useTurns(lord, richSlot, type, 'topUp', topUp);
      return answer(lord, richSlot, { reward: play(lord, type) });
    },
  }),
});

/**
 * The gold for one play, sent as the price and also used to count the plays.
 */
const spent = { k: Resources.gold, v: 100 };
const playsForGold = (lord: Lord): number => turnsLeft(lord, consumeSlot, 'gold', spent.v);

export const consumeSlot: EventModule<Turns> = eventModule({
  event: {
    id: ActivityIds.CONSUMESLOT_ACT,
    claims: (lord) => ({ CONSUMESLOT_REQ: lastTurns(playsForGold(lord)).map((type) => ({ type })) }),
    conf: (): ConsumeSlotBody => ({ ...conf, singleCost: spent }),
    live: (lord): ConsumeSlotBody => ({ canDrawCount: playsForGold(lord) }),
  },
  state: (lord) => turnsFor(lord, consumeSlot),
  requests: handlers({
    CONSUMESLOT_REQ(lord, { type }) {
      // Same order as above: first the turns, counted in gold here, then the play.
      useTurns(lord, consumeSlot, type, 'gold', spent.v);
      return answer(lord, consumeSlot, { reward: play(lord, type) });
    },
  }),
});
