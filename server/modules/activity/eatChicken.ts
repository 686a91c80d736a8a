import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { MealState } from '#modules/activity/eatChicken/EatChickenConst.ts';
import type { EatChickenBody } from '#modules/activity/eatChicken/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { loseExcess } from '../../core/limits.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule } from './events.ts';

interface Meals {
  /** Meals that he has had, by day and place in the table. */
  had: string[];
  /** Who comes back after a night finds the table laid, and last evening's meal kept for him. */
  isWelcomed: boolean;
  isKept: boolean;
}

export const eatChicken: EventModule<Meals> = eventModule({
  event: {
    id: ActivityIds.CHICKEN,
    isPermanent: true,
    conf(lord): EatChickenBody {
      const [{ power = 0, cost = '' } = {}] = mealsOf(lord);
      const [[k = 0, v = 0] = []] = pairs(cost);
      return {
        re: power,
        bc: { k, v },
      };
    },
    live: (lord): EatChickenBody => ({
      ck: stateOf(lord),
      etc: mealsOf(lord)
        .map(({ time }) => time)
        .join(';'),
    }),
  },

  state: ({ hasSlept }) => ({ had: [], isWelcomed: hasSlept, isKept: hasSlept }),

  requests: handlers({
    CHICKENDINNER_EAT_REQ(lord) {
      if (stateOf(lord) !== MealState.ready) refuse(Reason.tooEarly);
      const state = lord.of(eatChicken);
      // The meal that was laid for his arrival is also that of this hour: after a second free one nothing would seem to have happened.
      state.isWelcomed = false;
      const place = placeNow(lord);
      if (place >= 0) state.had.push(keyOf(place));
      return answer(lord, eatChicken, { o: serve(lord) });
    },

    CHICKENDINNER_BACK_REQ(lord) {
      if (stateOf(lord) !== MealState.missed) refuse(Reason.noTriesLeft);
      const state = lord.of(eatChicken);
      lord.pay(mealsOf(lord)[0]?.cost);
      if (state.isKept) state.isKept = false;
      else state.had.push(keyOf(missed(lord)[0] ?? 0));
      return answer(lord, eatChicken, { o: serve(lord) });
    },
  }),

  /** Not on the day on which he first comes. */
  newDay(lord) {
    if (lord.playedOn > 0) lord.of(eatChicken).isKept = false;
  },
});

/** The night's meal is for grown cities. */
const nightFrom = 10;
const mealsOf = (lord: Lord) => lord.tables.rows('activity_chicken').slice(0, lord.record.lv < nightFrom ? 2 : 3);

const serve = (lord: Lord) =>
  loseExcess(lord, lord.gain([[Resources.stamina, mealsOf(lord)[0]?.power]]), Resources.stamina);

const today = () => new Date(clock.date());
const keyOf = (place: number) => `${today().toDateString()} ${place}`;

/** Hours in which each meal is served: "12:00–14:00". */
const hoursOf = (lord: Lord) =>
  mealsOf(lord).map(({ time }) => time.split('–').map((text) => Number.parseInt(text, 10)));

const placeNow = (lord: Lord) =>
  hoursOf(lord).findIndex(([from = 0, to = 0]) => from <= today().getHours() && today().getHours() < to);

/** Places of the meals of today that are over, and that he did not have although he was there. */
const missed = (lord: Lord) =>
  hoursOf(lord).flatMap(([, to = 0], place) => {
    const wasThere = today().setHours(to, 0, 0, 0) > 1000 * lord.since;
    return wasThere && to <= today().getHours() && !lord.of(eatChicken).had.includes(keyOf(place)) ? place : [];
  });

function stateOf(lord: Lord): MealState {
  const { had, isWelcomed, isKept } = lord.of(eatChicken);
  const now = placeNow(lord);
  if (isWelcomed || (now >= 0 && !had.includes(keyOf(now)))) return MealState.ready;
  if (isKept || missed(lord).length > 0) return MealState.missed;
  const isMoreToCome = hoursOf(lord).some(([from = 0]) => from > today().getHours());
  const hasEaten = had.some((key) => key.startsWith(today().toDateString()));
  return hasEaten && !isMoreToCome ? MealState.eaten : MealState.none;
}
