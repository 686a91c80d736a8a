import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { CoinTreasureBody } from '#modules/activity/coinTreasure/messages.ts';
import { BoxState } from '#modules/activity/coinTreasure/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { dayOf } from '../../core/days.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { announce, answer, type EventModule, eventModule, headStart, isRunning, spanOf } from './events.ts';

interface Box {
  readonly day: number;
  coin: number;
  state: BoxState;
  /** When a waiting one can be taken, in seconds. */
  ready: number;
}

interface Treasure {
  /** The day of the event, the lord's day that it is, and how much he had spent before it. */
  today: number;
  latest: number;
  spent: number;
  boxes: Box[];
}

const days = 7;
/** Seconds that a box rests when its day is over. */
const rest = 40;
/** Something lies in each box before he spends anything. */
const present = 50;
/** The share of what he spends that goes into the box of the day. */
const share = 0.1;

const { missed, ready, waiting, taken, storing, later } = BoxState;

const spentSo = (lord: Lord) => lord.deeds.count('coins', 0);
const storedToday = (lord: Lord) => {
  const { spent } = lord.of(coinTreasure);
  return present + Math.floor((spentSo(lord) - spent) * share);
};

/** The more coins a box has stored, the more come on top. */
function withBonus(lord: Lord, coins: number): number {
  const steps = pairs(lord.tables.text('activity_goldcoin', 1, 'proportion'));
  const [, bonus = 0] = steps.findLast(([from]) => coins >= from) ?? [];
  return Math.round(coins * (1 + bonus));
}

const told = (lord: Lord, { day, coin, state, ready: at }: Box) => ({
  day,
  coin,
  state,
  ...(state === storing && { totalCoin: coin }),
  ...(state === waiting && { time: Math.max(0, at - lord.now) * 1000 }),
});

const hasWaited = (lord: Lord, box: Box) => box.state === waiting && box.ready <= lord.now;

/** Boxes that have waited can be taken, and that of today grows with what he spends. */
function ripen(lord: Lord): void {
  for (const box of lord.of(coinTreasure).boxes) {
    const hasGrown = box.state === storing && box.coin !== storedToday(lord) && isRunning(lord, coinTreasure);
    if (hasWaited(lord, box)) box.state = ready;
    else if (hasGrown) box.coin = storedToday(lord);
    else continue;
    announce<CoinTreasureBody>(lord, coinTreasure, { boxes: [told(lord, box)] });
  }
}

/** The box that is filling gets its bonus, and rests before it can be taken. */
function close(lord: Lord): Box | undefined {
  const box = lord.of(coinTreasure).boxes.find(({ state }) => state === storing);
  return box && assign(box, { state: waiting, coin: withBonus(lord, storedToday(lord)), ready: lord.now + rest });
}

/** Not only when he next asks for something: he may be looking at the box. */
const planNext = (lord: Lord) => lord.laterInLogin(rest * 1000, () => ripen(lord));

export const coinTreasure: EventModule<Treasure> = eventModule({
  event: {
    id: ActivityIds.COIN_TREASURE,
    claims: (lord) => ({ GOLDCOIN_REQ: lord.of(coinTreasure).boxes.map(({ day }) => ({ day })) }),
    /** The last box closes as at midnight. */
    ended(lord) {
      const last = close(lord);
      if (!last) return;
      announce<CoinTreasureBody>(lord, coinTreasure, { boxes: [told(lord, last)] });
      planNext(lord);
    },
    conf: (lord): CoinTreasureBody => ({
      numConf: days,
      endTime: Math.max(0, spanOf(lord, coinTreasure).end - lord.now) * 1000,
      boxes: lord.of(coinTreasure).boxes.map((box) => told(lord, box)),
    }),
    live(lord): CoinTreasureBody {
      const isClosed = lord.of(coinTreasure).boxes.every(({ state }) => state === taken || state === missed);
      return { isClosed };
    },
  },

  /** Grown lords find it when it has run for some days. */
  state(lord) {
    const { now, day: latest } = lord;
    const spent = spentSo(lord);
    if (!headStart(lord, coinTreasure, 1, 1)) {
      // The event may have begun while he was away.
      const today = Math.min(days, 1 + latest - dayOf(spanOf(lord, coinTreasure).start));
      return { today, latest, spent, boxes: [{ day: today, coin: present, state: storing, ready: 0 }] };
    }
    const boxes: Box[] = [
      { day: 2, coin: 240, state: taken, ready: 0 },
      { day: 3, coin: 385, state: ready, ready: 0 },
      { day: 4, coin: 160, state: waiting, ready: now + rest },
      { day: 5, coin: present, state: storing, ready: 0 },
    ];
    return { today: 5, latest, spent, boxes };
  },

  loaded: planNext,
  settle: ripen,

  requests: handlers({
    GOLDCOIN_REQ(lord, { day }) {
      const box = lord.of(coinTreasure).boxes.find((each) => each.day === day);
      if (!box || box.state === later) return refuse(Reason.unknown);
      if (box.state === taken) refuse(Reason.alreadyClaimed);
      if (box.state !== ready && !hasWaited(lord, box)) refuse(Reason.tooEarly);
      box.state = taken;
      return answer(lord, coinTreasure, { boxes: [told(lord, box)], ob: lord.gain([[Resources.coin, box.coin]]) });
    },
  }),

  /**
   * The box of his last day rests, and that of today begins to fill. Days on which he stayed away have none. The last box fills
   * until the event ends.
   */
  playsToday(lord) {
    const treasure = lord.of(coinTreasure);
    const today = Math.min(days, treasure.today + lord.day - treasure.latest);
    if (treasure.today === today || !isRunning(lord, coinTreasure)) return;
    const filled = close(lord);
    if (!filled) return;
    assign(treasure, { today, latest: lord.day, spent: spentSo(lord) });
    const next: Box = { day: today, coin: present, state: storing, ready: 0 };
    treasure.boxes.push(next);
    announce<CoinTreasureBody>(lord, coinTreasure, { boxes: [filled, next].map((box) => told(lord, box)) });
    planNext(lord);
  },
});
