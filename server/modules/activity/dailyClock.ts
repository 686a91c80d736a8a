import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { DailyClockBody } from '#modules/activity/dailyClock/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule } from './events.ts';

interface SignIns {
  /** The day on which his first cycle began, counted from 1970. */
  readonly start: number;
  /** Days on which he has signed in, by cycles since then. */
  readonly signs: Map<number, number[]>;
}

/** Days of a cycle. */
const length = 28;
/** Cycles of the table. */
const cycles = 6;
/**
 * Milliseconds for which a page that was open at midnight may still show the day before: a tap on that gift costs nothing. News and
 * taps are up to 30 seconds on their way each, and a page that stood still for 65 goes on without a new load.
 */
const grace = 125_000;
/**
 * When an open page was told of the present day, by `clock.now()`. Who came later isn't in it. No part of the lord's state, which
 * is the same whether he plays or is away.
 */
const toldAt = new WeakMap<Lord, number>();
/** A lord who has ruled for a while signed in on most days, but not on these. */
const missed = [3, 9];

export const dailyClock: EventModule<SignIns> = eventModule({
  event: {
    id: ActivityIds.DAILY_CLOCK,
    isPermanent: true,
    live(lord): DailyClockBody {
      const { cycle, day } = dateOf(lord);
      return { signs: signsOf(lord, cycle), cycle: (cycle % cycles) + 1, day };
    },
  },

  state({ situation, day }) {
    const passed = { mid: 14, rich: 28, poor: 5, new: 0 }[situation];
    const signs = Array.from({ length: passed }, (_, at) => at + 1).filter((each) => !missed.includes(each));
    return { start: day - passed, signs: new Map([[0, signs]]) };
  },

  requests: handlers({
    DAILYCLOCK_SIGN_REQ(lord, { day }) {
      const yesterday = dateOf(lord, lord.day - 1);
      const isLate = day === yesterday.day && clock.now() < (toldAt.get(lord) ?? Number.NEGATIVE_INFINITY) + grace;
      const { cycle, day: today } = isLate ? yesterday : dateOf(lord);
      const signs = signsOf(lord, cycle);
      const row =
        lord.tables.rows('activity_clock').find((each) => each.cycle === (cycle % cycles) + 1 && each.day === day) ??
        refuse(Reason.unknown);
      if (signs.includes(day)) refuse(Reason.alreadyClaimed);
      if (day > today) refuse(Reason.tooEarly);
      if (day < today) lord.pay(row.supplement);
      lord.of(dailyClock).signs.set(cycle, [...signs, day]);
      const isDoubled = row.vip > 0 && lord.record.v >= row.vip;
      return answer(lord, dailyClock, { ob: lord.gain(row.reward, isDoubled ? 2 : 1) });
    },
  }),

  newDay(lord) {
    if (lord.hasPage) toldAt.set(lord, clock.now());
    else toldAt.delete(lord);
  },
});

function dateOf(lord: Lord, day = lord.day): { cycle: number; day: number } {
  const passed = day - lord.of(dailyClock).start;
  return { cycle: Math.floor(passed / length), day: (passed % length) + 1 };
}

const signsOf = (lord: Lord, cycle: number): number[] => lord.of(dailyClock).signs.get(cycle) ?? [];
