/*
 * Runs the hall where fragments gather and are turned into wings or souls. They come in two ways:
 * `settle` adds what has grown since the last call, and summons add more for payment or for a free
 * turn. An appraisal then uses them up, draws the finds and counts towards the next free high
 * summon. All of it shares one `Hall` record per lord, of which `newDay` clears only the summons
 * paid for.
 */
import { assign } from '#engine/assign.ts';
import { mostAppraised, summonPrice } from '#modules/equip/feather/FeatherRules.ts';
import type { FeatherUpdate } from '#modules/equip/feather/messages.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { byWeight } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { effectsOf } from '../activity/events.ts';
import { featherFoster } from '../activity/gearSales.ts';
import { levelOf } from '../build/city.ts';
import { feathers, gainFeather, told } from './feathers.ts';

/**
 * `growsAt` is a point in time on the clock of `lord.now`, not a time left.
 */
interface Hall {
  fragments: number;
  /** When the next one grows, in seconds. */
  growsAt: number;
  /** Appraisals until the next free high summon, and those that he has. */
  untilFree: number;
  free: number;
  /** Summons paid for today. */
  low: number;
  high: number;
}

const fragmentsOfHigh = 5;
const appraisalsForFree = 20;
/** The share of the fragments that are wings; the others are souls. */
const wingShare = 0.3;
/** How likely each quality is found. */
const weights = [0, 0, 120, 60, 24, 8, 2, 0.5];

/** The Feather Hall: its fragments grow or are summoned, and turn out to be wings or souls. */
export const featherHall: GameModule<Hall> = {
  state: (lord) => ({
    fragments: lord.situation === 'rich' ? 14 : 0,
    growsAt: lord.now + periodOf(lord),
    untilFree: appraisalsForFree,
    free: Number(lord.situation === 'rich'),
    low: 0,
    high: 0,
  }),

  requests: handlers({
    FEATHER_LOAD_REQ(lord) {
      const { wings, souls } = lord.of(feathers);
      return { ...stateOf(lord), ...told(lord, wings.all, souls.all) };
    },

    FEATHER_GENERATE_REQ: (lord) => stateOf(lord),

    FEATHER_BUY_REQ(lord, { type: isLow, num }) {
      const hall = lord.of(featherHall);
      // Level 0 means that there is no hall yet.
      const level = levelOf(lord, Buildings.featherHall) || refuse(Reason.notOpen);
      checkCount(num);
      const [moreLow = 0, moreHigh = 0] = effectsOf(lord, featherFoster);
      const mostLow = lord.tables.number('build_data', level, 'summon1') + moreLow;
      // Free summons pay for a high request only as a whole. With 2 free and 3 asked for, all
      // three are paid and the 2 remain.
      if (isLow) hall.low = paySummons(lord, 'summon1', hall.low, num, mostLow);
      else if (hall.free >= num) hall.free -= num;
      else
        hall.high = paySummons(
          lord,
          'summon2',
          hall.high,
          num,
          lord.tables.number('avatar_vip', lord.record.v, 'summon2') + moreHigh,
        );
      // Reached only once the summons are settled. Two low ones bring 2 fragments, two high ones
      // 10.
      hall.fragments += isLow ? num : num * fragmentsOfHigh;
      return stateOf(lord);
    },

    FEATHER_IDENTIFY_REQ(lord, { type: isOne }) {
      const hall = lord.of(featherHall);
      // Takes no more than there are, and 0 is refused.
      const count = Math.min(hall.fragments, isOne ? 1 : mostAppraised) || refuse(Reason.shards);
      // Only wings that nobody wears take up room. The count is made before the draw, whatever the
      // fragments turn out to be.
      const stored = lord.of(feathers).wings.all.filter(({ w }) => !w).length;
      if (stored >= lord.tables.setting('feather_init', 'wingDepot')) refuse(Reason.bagFull);
      lord.pay(lord.tables.text('feather_init', 'appraisal', 'value'), count);
      hall.fragments -= count;
      hall.untilFree -= count;
      const winsFree = hall.untilFree <= 0;
      // What goes beyond the goal is carried over: with 3 to go, 10 appraisals leave -7, which
      // becomes 13, and one free summon is added.
      if (winsFree) assign(hall, { free: hall.free + 1, untilFree: hall.untilFree + appraisalsForFree });
      // A find that yields nothing becomes an empty list, which `flat` removes.
      const vo = Array.from({ length: count }, () => gainFeather(lord, drawFind(lord)) ?? []).flat();
      // The state is read after all changes. `free` is taken out and sent only when this appraisal
      // won one.
      const { free, ...state } = stateOf(lord);
      const ob = lord.open(lord.tables.setting('feather_init', 'findings'), count);
      return { ...state, ...(winsFree && { free }), vo, ob };
    },
  }),

  settle(lord) {
    const hall = lord.of(featherHall);
    if (hall.growsAt > lord.now) return;
    const period = periodOf(lord);
    // The 1 is the fragment due at `growsAt`, and the division adds the full periods since. If it
    // was due at 100 with a period of 60, at 250 there are 1 + 2 = 3, and the next is due at 280.
    const grown = 1 + Math.floor((lord.now - hall.growsAt) / period);
    const room = lord.tables.number('build_data', levelOf(lord, Buildings.featherHall), 'feather');
    // Growth stops at the room, but summons may have gone past it, and that surplus stays. With a
    // room of 20, 19 and 3 grown make 20, while 30 remain 30.
    hall.fragments = Math.max(hall.fragments, Math.min(room, hall.fragments + grown));
    hall.growsAt += grown * period;
  },

  newDay(lord) {
    const hall = lord.of(featherHall);
    // Without a paid summon there is nothing to reset and the client isn't told. Free summons and
    // the appraisal count outlast the day.
    if (hall.low + hall.high === 0) return;
    assign(hall, { low: 0, high: 0 });
    lord.push('FEATHER_UPDATE_PUSH', { num1: 0, num2: 0 });
  },
};

/** Seconds in which a fragment grows. */
function periodOf(lord: Lord): number {
  const speed = lord.tables.number('build_data', levelOf(lord, Buildings.featherHall), 'featherspeed');
  // A speed of 0.5 shortens 600 seconds to 400. A new speed doesn't move a `growsAt` that is
  // already set.
  return Math.floor(lord.tables.setting('feather_init', 'reTime') / (1 + speed));
}

/** `cd` runs on in a full hall too: with none the client would ask every second. */
function stateOf(lord: Lord): FeatherUpdate {
  const { fragments, growsAt, untilFree, free, low, high } = lord.of(featherHall);
  // The client gets milliseconds, and at least one second even when a fragment is already due.
  return { cd: Math.max(1, growsAt - lord.now) * 1000, num: fragments, idNum: untilFree, free, num1: low, num2: high };
}

/** Returns how many are used after these. */
function paySummons(lord: Lord, setting: Setting<'feather_init'>, used: number, count: number, limit: number): number {
  // The whole batch must fit: with 3 used and a limit of 5, two more pass and three are refused.
  if (used + count > limit) refuse(Reason.noTriesLeft);
  const prices = lord.tables.text('feather_init', setting, 'value');
  // Each summon has the price of its own turn. After 3 used, a batch of two pays the prices at 3
  // and 4, in one payment.
  lord.pay(
    Array.from({ length: count }, (_, more) => summonPrice(prices, used + more)).map(({ k, v }): Amount => [k, v]),
  );
  return used + count;
}

/**
 * First decides between wing and soul, then draws a row by the weight of its quality. The weight
 * belongs to each row, so a quality with more rows is found more often. A quality outside the list
 * weighs 0.
 */
function drawFind({ tables, realm: { chance } }: Lord): number {
  const rows = tables.rows(chance() < wingShare ? 'feather_base' : 'feather_soul');
  return (
    byWeight(
      rows.map(({ id, quality }) => ({ id, weight: weights[quality] ?? 0 })),
      chance,
    )?.id ?? 0
  );
}
