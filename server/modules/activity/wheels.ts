/*
 * Three wheels of fortune that share `spin`, which draws prizes by weight. The first costs coins,
 * apart from one free turn a day, and takes its fields from a table. The other two use turns
 * earned by spending gold or topping up, which `useTurns` checks and deducts before the draw. The
 * spins left are worked out from the deeds done and the turns used, so spending needs no hook
 * here.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ConsumeRotateBody } from '#modules/activity/consumeRotate/messages.ts';
import type { RechargeRotateBody } from '#modules/activity/rechargeRotate/messages.ts';
import type { TurntableBody } from '#modules/activity/turnTable/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { byWeight } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf } from './stages.ts';
import { checkTimes, lastTurns, type Turns, turnsFor, turnsLeft, useTurns } from './turns.ts';

/** The eight prizes of a wheel, from the one that comes least to the one that comes most. */
const wheelOf = (scale: number): Reward[] => [
  { k: Items.goldenChest, v: scale },
  { k: Items.resourceChest, v: 2 * scale },
  { k: Items.starStone, v: scale },
  { k: Items.stamina10, v: scale },
  { k: Items.recruitToken, v: 2 * scale },
  { k: Items.woodSmall, v: 5 * scale },
  { k: Items.heroBook1, v: 5 * scale },
  { k: Items.grainSmall, v: 5 * scale },
];
/**
 * Matched to `wheelOf` by position, so reordering one means reordering the other. They add up to
 * 100: the first prize comes in 2 of 100 turns.
 */
const weights = [2, 16, 6, 16, 10, 18, 14, 18];

/** What so many turns win. */
const spin = (lord: Lord, prizes: readonly Reward[], times: number, weight = weights): Reward[] =>
  Array.from(
    { length: times },
    () =>
      byWeight(
        prizes.map((prize, slot) => ({ prize, weight: weight[slot] ?? 1 })),
        lord.realm.chance,
      )?.prize ?? [],
  ).flat();

// ---- the wheel that turns for coins ----

const prices = { one: { k: Resources.coin, v: 50 }, ten: { k: Resources.coin, v: 450 } } as const;

/**
 * `had` counts the free turns taken today.
 */
export const turnTable: EventModule<{ had: number }> = eventModule({
  event: {
    id: ActivityIds.TURNTABLE,
    conf: (lord): TurntableBody => ({
      f: 1,
      ...prices,
      items: fieldsOf(lord).map(({ item: k, num: v }) => ({ k, v })),
    }),
    live: (lord): TurntableBody => ({ t: lord.of(turnTable).had }),
  },

  state: () => ({ had: 0 }),

  requests: handlers({
    TURN_TABLE_LOTTERY_REQ(lord, { times }) {
      // Checked first, because any number other than 1 would otherwise be charged as ten.
      checkTimes(times);
      const state = lord.of(turnTable);
      const fields = fieldsOf(lord);
      // The first single turn of a day is free. Ten at once always cost 450 and leave the free
      // turn in place.
      if (times === 1 && state.had < 1) state.had += 1;
      else lord.pay([[Resources.coin, (times === 1 ? prices.one : prices.ten).v]]);
      // Prizes and weights come from the same rows in the same order, so the slots agree.
      const prizes = fields.map(({ item, num }) => ({ k: item, v: num }));
      const won = spin(
        lord,
        prizes,
        times,
        fields.map(({ weight }) => weight),
      );
      // The winnings are shown through `ex`; `ob` carries what opening the bonus brings, once per
      // turn.
      lord.gain(amountsOf(won));
      const bonus = lord.tables.rows('activity_base').find(({ id }) => id === ActivityIds.TURNTABLE)?.otherparam;
      return answer(lord, turnTable, { ex: won.map((reward) => ({ reward })), ob: lord.open(Number(bonus), times) });
    },
  }),

  newDay: (lord) => assign(lord.of(turnTable), { had: 0 }),
});

/**
 * Stands below its callers, which works because they run only after the module has loaded.
 */
const fieldsOf = (lord: Lord) => lord.tables.rows('activity_turntable');

// ---- those whose turns are earned ----

const spent = { type: Resources.gold, fc: 100, s: wheelOf(1).map((v) => ({ v })) } as const;

/**
 * With 12 turns given, 250 gold spent and 3 used, 12 + 2 - 3 = 11 are left.
 */
const spinsForGold = (lord: Lord): number => turnsLeft(lord, consumeRotate, 'gold', spent.fc);

export const consumeRotate: EventModule<Turns> = eventModule({
  event: {
    id: ActivityIds.CONSUME_ROTATE,
    // Splits what is left into allowed sizes: 23 turns become two requests of ten and three of
    // one.
    claims: (lord) => ({
      CONSUMEROTATEACT_LOTTERY_REQ: lastTurns(spinsForGold(lord)).map((count) => ({ count })),
    }),
    conf: (): ConsumeRotateBody => ({ conf: spent }),
    live: (lord): ConsumeRotateBody => ({ c: spinsForGold(lord) }),
  },

  state: (lord) => turnsFor(lord, consumeRotate),

  requests: handlers({
    CONSUMEROTATEACT_LOTTERY_REQ(lord, { count }) {
      // Refuses or deducts before anything is drawn, so no prize comes without its turn.
      useTurns(lord, consumeRotate, count, 'gold', spent.fc);
      const won = spin(lord, wheelOf(1), count);
      lord.gain(amountsOf(won));
      return answer(lord, consumeRotate, { show: won.map((v) => ({ v })) });
    },
  }),
});

/** In cents. */
const topUp = 500;
/**
 * In cents: 1700 bring three turns, and the remaining 200 count towards the next.
 */
const spinsForTopUps = (lord: Lord): number => turnsLeft(lord, rechargeRotate, 'topUp', topUp);

export const rechargeRotate: EventModule<Turns> = eventModule({
  event: {
    id: ActivityIds.RECHARGE_ROTATE,
    claims: (lord) => ({ RECHARGE_ROTATE_REQ: lastTurns(spinsForTopUps(lord)).map((times) => ({ times })) }),
    // The wheel shown has to have the same scale as the one spun below, here 2. The price of a
    // turn is converted for display, while the counting stays in cents.
    conf: (lord): RechargeRotateBody => ({ reward: wheelOf(2), x: moneyFor(lord, topUp) }),
    live: (lord): RechargeRotateBody => ({ c: spinsForTopUps(lord) }),
  },

  state: (lord) => turnsFor(lord, rechargeRotate),

  requests: handlers({
    RECHARGE_ROTATE_REQ(lord, { times }) {
      useTurns(lord, rechargeRotate, times, 'topUp', topUp);
      // Here the winnings themselves are the `ob` of the answer, unlike the wheel for gold, which
      // lists them in `show`.
      return answer(lord, rechargeRotate, { ob: lord.gain(amountsOf(spin(lord, wheelOf(2), times))) });
    },
  }),
});
